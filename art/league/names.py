"""Invents the other drivers of the league: python3 art/league/names.py writes resources/Misc/bots.txt, one name a line.

All puns, then as many combined names as are still missing. Nobody real, no brand, nothing that hurts.

The game picks a name by points times place, so how often one stands twice in a table depends on the list's length:
with 4,933 that never happens. After a change of the length or of config_leagues see what it prints."""
import json, os, random

COUNT = 4933
LONGEST = 18                                  # letters that fit beside the points
HERE = os.path.dirname(os.path.abspath(__file__))
RESOURCES = os.path.join(HERE, '..', '..', 'resources')

PUNS = '''
Rusty Nail, Granny Torque, Diesel Dan, Bolt Bucket, Lugnut Lou, Sandy Clutch, Piston Pete, Greasy Gus, Molly Muffler, Turbo Tina,
Skid Marks, Captain Dent, Axel Grease, Penny Farthing, Rod Hotley, Gas Can Sam, Bumper Bess, Flat Tyre Fred, Crankshaft Kate,
Miss Fire, Otto Mobile, Bill Bored, Phil Tank, Wanda Lust, Rick O'Shay, Anita Brake, Manny Fold, Cam Shaft, Sparky Plug,
Ignatius Key, Vin Number, Gear Jammer, Lady Lugwrench, Uncle Buckle, Aunt Hill, The Mechanic, Nitro Nan, Doc Octane, Pothole Paul,
Hubcap Hank, Baron von Bump, Duchess Dust, Mudflap Mick, Chrome Dome, Sunday Driver, Left Lane Larry, No Brakes Jake, Wrong Way Ray,
Two Stroke Toni, Scrap Iron Ian, Tow Truck Ted, Jumpstart Jo, Exhausted Emma, Spare Tyra, Barb Dwyer, Sandy Beech, Cliff Hanger,
Rocky Rhode, Dee Tour, Al Ternator, Ray D. Ator, Hy Draulic, Sue Spension, Carb Uretta, Ty Rod, Mister Fender, Gasket Case,
Torque Wrench, Blinker Fluid, Loose Lugnut, Anna Log, Barry Cade, Paige Turner, Hazel Nutt, Hugo First, Ivan Engine, Ella Vator,
Al Legro, Sal Vage, Mo Ped, Carmen Getit, Justin Time, Mae Day, Polly Carbon, Gus Guzzler, Ben Zine, Dinah Mite,
Terry Cotta, Eileen Left, Stan Still, Tim Burr, Lou Pole, Ann Tenna, Bea Leaf, Chris P. Bacon, Dan D. Lion, Earl E. Bird, Fay Slift,
Gail Force, Holly Day, Jim Nasium, Kay Oss, Luke Warm, Marsha Mellow, Neil Down, Olive Branch, Perry Scope, Robin Banks, Sam Widge,
Tess Tube, Walter Melon, Warren Peace, Will Power, Wheel Lee Fast, Lane Closure, Miles Togo, Miles Perhour, Park N. Ride,
Gravel Pitt Stop, Lisa Car, Hal F. Tank, Constance Noring, Reverse Gearhart, Mona Lott, Hitch Hyker, Ram Page, Hedda Gasket, Minnie Van,
Beau Nett, Claude Bumper, Trudy Tunnel, Tara Mack, Buck L. Up, Seymour Road, Wynn D. Shield, Driftwood Dee,
zoomzoom, xX_Dust_Xx, beepbeep, kart_blanche, notabot, definitely human, afk4ever, potato_pilot, speedy_snail, gg_no_gas,
ctrl_alt_drive, wheel_of_cheese, honkhonk77, mudpie, roadkill_cafe, lagosaurus, wasd_lands, one_more_ride, brb_refuelling,
are_we_there_yet, left_or_right, oops_wrong_pedal, mom_said_no, its_just_rust, who_needs_doors, ask_my_mechanic, check_engine,
404_road_missing, toast_on_wheels, sorry_about_that, not_my_kart, borrowed_kart, i_brake_4_cake, snack_in_trunk, still_loading,
five_more_minutes, world_okayest_kart, dont_honk, my_cat_drives, spare_sock, low_on_fuel, nap_champion, second_gear, reverse_only
'''

ADJECTIVES = '''
Angry, Bashful, Bouncy, Brave, Bumpy, Cheerful, Chilly, Clumsy, Cosmic, Cranky, Creaky, Crispy, Crooked, Crusty, Curly, Daring, Diesel,
Dizzy, Dusty, Electric, Fearless, Fluffy, Foggy, Frosty, Fuzzy, Giddy, Golden, Greasy, Grumpy, Hasty, Humble, Hungry, Invisible, Jolly,
Jumpy, Lazy, Loud, Lucky, Midnight, Mighty, Muddy, Mysterious, Neon, Nervous, Nitro, Noisy, Patient, Peppery, Polite, Puzzled, Rattling,
Reckless, Royal, Rowdy, Rusty, Salty, Sandy, Shiny, Sleepy, Slippery, Smoky, Sneaky, Speedy, Spicy, Squeaky, Stubborn, Sunburnt,
Suspicious, Thirsty, Tiny, Turbo, Unlucky, Wandering, Wild, Windy, Wobbly, Zigzag'''

NOUNS = '''
Accordion, Anvil, Armadillo, Avocado, Badger, Bagpipe, Bandit, Beetle, Biscuit, Buffalo, Bulldozer, Burrito, Cactus, Camel, Chicken,
Comet, Coyote, Cucumber, Donkey, Doorbell, Duckling, Ferret, Flamingo, Gasket, Gecko, Goose, Hamster, Hedgehog, Hubcap, Iguana, Kettle,
Lizard, Lobster, Meatball, Mechanic, Mongoose, Moose, Moustache, Muffin, Noodle, Ostrich, Otter, Pancake, Parrot, Pelican, Penguin,
Pickle, Pigeon, Piston, Platypus, Porcupine, Potato, Pretzel, Raccoon, Radish, Rooster, Sandwich, Sausage, Scorpion, Sheriff, Snail,
Spanner, Spatula, Teapot, Toaster, Tortoise, Trombone, Tumbleweed, Turnip, Vulture, Waffle, Walrus, Wombat, Wrench, Yak, Zebra'''

TITLES = '''
Admiral, Auntie, Baron, Baroness, Brother, Captain, Chief, Colonel, Count, Countess, Cousin, Deputy, Doctor, Duchess, Duke, General,
Grandpa, Granny, Inspector, King, Lady, Lord, Madame, Major, Marshal, Mayor, Miss, Mister, Nurse, Prince, Princess, Professor, Queen,
Saint, Sergeant, Sheriff, Sir, Sister, Uncle'''

PARTS = '''
Axle, Backfire, Bolt, Bonnet, Brake, Bumper, Burnout, Camshaft, Carburettor, Chassis, Clutch, Crankcase, Dashboard, Detour, Diesel,
Dipstick, Dynamo, Exhaust, Fender, Flywheel, Gasket, Gearbox, Gravel, Grille, Handbrake, Headlight, Horn, Hubcap, Ignition, Jumpstart,
Kickstand, Lugnut, Manifold, Mudflap, Muffler, Nitro, Octane, Overdrive, Oversteer, Pedal, Piston, Pothole, Radiator, Ratchet, Roadblock,
Seatbelt, Shortcut, Sidecar, Spanner, Sparkplug, Speedbump, Spoiler, Tailpipe, Throttle, Torque, Tow-Bar, Traffic, Turbo, Tyre, U-Turn,
Washer, Wheelie, Windscreen, Wiper'''

FIRST = '''
Abe, Ada, Agnes, Alfie, Amos, Barney, Bea, Bella, Benny, Bertha, Betty, Boris, Bruno, Carla, Cleo, Clyde, Cora, Daisy, Della, Dexter, Dolly,
Doris, Duncan, Edna, Elmer, Elsie, Ethel, Fern, Fiona, Floyd, Frida, Gertie, Gilda, Ginger, Gordon, Greta, Harriet, Hattie, Hector, Hilda,
Homer, Horace, Ida, Igor, Iris, Ivy, Jasper, Jethro, Josie, June, Kiki, Kurt, Lars, Lenny, Lola, Lottie, Mabel, Maggie, Marge, Milo, Morris,
Nadia, Ned, Nell, Norbert, Odette, Olga, Oscar, Otis, Pablo, Pearl, Percy, Petunia, Quentin, Ralph, Ramona, Rita, Roscoe, Ruby, Rufus, Sadie,
Selma, Sid, Stella, Tabitha, Thelma, Toby, Trixie, Ursula, Vera, Vince, Wally, Wilma, Winnie, Yolanda, Zora'''


def words(text):
    return [word.strip() for word in text.replace('\n', ' ').split(',')]


def combined(pick):
    """One name; those that look like typed by a player are rare."""
    adjective, noun, part, first = (pick(words(text)) for text in (ADJECTIVES, NOUNS, PARTS, FIRST))
    return pick([
        f'{adjective} {noun}', f'{adjective} {noun}', f'{adjective} {noun}', f'{first} {part}', f'{first} {part}', f'{part} {first}',
        f'{pick(words(TITLES))} {part}', f'{pick(words(TITLES))} {noun}', f'{adjective} {first}',
        pick([f'{adjective}_{noun}'.lower(), f'{noun}{pick(range(2, 100))}'.lower(), f'{first}_{part}'.lower(), f'the_{noun}'.lower()]),
    ])


def check(count):
    """How many drivers share a name with another one of their table, if there are so many names."""
    with open(os.path.join(RESOURCES, 'Configs', 'config_leagues.json')) as file:
        leagues = json.load(file)['data'].values()
    low = twice = 0
    for league in leagues:
        places, high = league['local_players_start'], league['max_points']
        points = [low + min(places - place, places - 1) * (high - low) // (places - 1) for place in range(places)]
        for tick in range(6):                     # those at the top gain and lose points with the hours
            now = [high - tick % 3 - min(places - place, places - 1) * (tick % 2) if own == high else own for place, own in enumerate(points)]
            twice += places - len({place * own % count for place, own in enumerate(now)})
        low = high + 1
    return twice


if __name__ == '__main__':
    chance = random.Random(7)
    names = words(PUNS)
    known = {name.lower() for name in names}
    while len(names) < COUNT:
        name = combined(chance.choice)
        if len(name) <= LONGEST and name.lower() not in known:
            names.append(name)
            known.add(name.lower())
    chance.shuffle(names)
    with open(os.path.join(RESOURCES, 'Misc', 'bots.txt'), 'w') as file:
        file.write('\n'.join(names))              # without a last line end, which would add a driver without a name
    print(f'{len(names)} names, {check(len(names))} of them twice in one table')
