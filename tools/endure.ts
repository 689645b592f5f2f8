// A long time in fast motion. What goes wrong is told, and makes it fail.
//
// npm run endure -- --minutes=60 --seed=1       one battle after the other, with all that goes wrong in real life
// npm run endure -- --life --hours=3 --days=35  a new player, or one of --level=60, grows up, then comes back each day
//                                               for --visit=1 minutes, or on --every=3rd day;
//                                               --diary tells his every tap
// npm run endure -- --taps                      every button of every screen
const { argv } = process;
if (argv.includes('--life')) void import('./endure/life');
else if (argv.includes('--taps')) void import('./endure/taps');
else void import('./endure/battles');
