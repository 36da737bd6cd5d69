Console.WriteLine("Scrapway");
