/*
 * Lays out newspapers in a two-column grid, each drawn as a monogram of its name. The rows are
 * built once, when the module loads. A press opens the paper's site in the app's own web view
 * route rather than in a browser.
 */
import {openRoute} from '../core/routes/openRoute';
import {settings} from '../settings';
import {MediaGrid} from './MediaGrid';
import {Monogram} from './Monogram';

const newspapers = [
  ['Prothom Alo', 'https://www.prothomalo.com'],
  ['Naya Diganta', 'https://www.dailynayadiganta.com'],
  ['Jugantor', 'https://www.jugantor.com'],
  ['Kaler Kanto', 'https://www.kalerkantho.com'],
  ['Ittefaq', 'https://www.ittefaq.com.bd'],
  ['Inqilab', 'https://dailyinqilab.com'],
  ['Manab Zamin', 'https://mzamin.com'],
  ['Samakal', 'https://samakal.com'],
  ['Jana Kantha', 'https://www.dailyjanakantha.com'],
  ['Bangladesh Prodin', 'https://www.bd-pratidin.com'],
  ['BBC Bangla', 'https://www.bbc.com/bengali'],
  ['BD News 24', 'https://bangla.bdnews24.com'],
  ['Bangla News 24', 'https://www.banglanews24.com'],
  ['Jago News 24', 'https://www.jagonews24.com'],
  ['BD 24 Live', 'https://www.bd24live.com/bangla'],
  ['Dhaka Times 24', 'https://www.dhakatimes24.com'],
  ['Bangla Tribune', 'https://www.banglatribune.com'],
  ['Rising BD', 'https://www.risingbd.com'],
] as const;

const rows = newspapers.map(([name, site]) => ({
  name,
  picture: <Monogram name={name} />,
  // The site is appended to the prefix as it stands, without encoding, so the two together must
  // make one whole link. The prefix is read at the press, not at load.
  open: () => openRoute('MyWebView', {link: settings.newspapers + site}),
}));

export const OnlineNewsPaperScreen = () => <MediaGrid title="অনলাইন সংবাদ পত্র" banner="newspaper-outline" columns={2} rows={rows} />;
