/**
 * Holds the incentive ladder as plain data, lowest step first, with texts ready to be shown. The
 * first two ranks ask for work in three channels and a total income, built with channel(); the
 * later ones ask for holders of the rank below, built with holders(). Both fit Targets, so
 * whatever shows a rank can draw groups of label and value without telling the kinds apart. The
 * order of the array carries the ladder, as no rank has a number of its own.
 */
type Targets = readonly {title?: string; rows: readonly (readonly [label: string, value: string])[]}[];

/** A step of the incentive ladder. */
export type Rank = {
  /** In the list; the page's title unless that has another. */
  label: string;
  title?: string;
  reward: string;
  note: string;
  note2?: string;
  /** A picture of the web server's. */
  picture: string;
  /**
   * A group may lack a title, as the total income of the first two ranks does.
   */
  targets: Targets;
};

/**
 * channel(1, 10, 5, 15, 15) becomes "Channel 1" with 10 associates, 5 Tk of recharge, 15 Tk of
 * outlet and 15 Tk of reseller income. Nothing but their order tells the numbers apart. Without as
 * const the rows would widen to string arrays and no longer fit the pairs of Targets.
 */
const channel = (number: number, associates: number, recharge: number, outlet: number, reseller: number) => ({
  title: `Channel ${number}`,
  rows: [
    ['Business Associate', `${associates}`],
    ['Recharge Income', `${recharge} Tk`],
    ['Outlet Income', `${outlet} Tk`],
    ['Reseller Income', `${reseller} Tk`],
  ] as const,
});
/** From the third rank on, holders of the one below count, from as many links. */
const holders = (rank: string, count: number): Targets => [
  {
    title: 'Upto 15 Channel',
    rows: [
      [`${rank} Rank Holder`, `${count}`],
      ['From Links/Hands', `${count}`],
    ],
  },
];
/**
 * Spread into each rank but the first.
 */
const twice = {note2: '* Dubble Rank Acceptable'};

// prettier-ignore
export const ranks: readonly Rank[] = [
  {
    label: 'KIVO LEARNER', title: 'LEARNER RANK REWARD', reward: '3000 BDT', note: 'Cash Reward 3000 BDT', picture: '3000.jpg',
    targets: [channel(1, 10, 5, 15, 15), channel(2, 20, 10, 20, 20), channel(3, 30, 15, 25, 30), {rows: [['Total Income', '10000 Tk']]}],
  },
  {
    label: 'KIVO ACTIVIST', reward: '7000 BDT', note: "Cox's Bazar Tour / Cash 7000 BDT", ...twice, picture: 'Coxs-Bazar-View.jpg',
    targets: [channel(1, 15, 10, 30, 30), channel(2, 30, 20, 40, 40), channel(3, 60, 30, 50, 50), {rows: [['Total Income', '20000 Tk']]}],
  },
  {label: 'BASIC ENTREPRENEUR', reward: '15000 BDT', note: 'India Tour or Cash Budget 15000 BDT', ...twice, picture: 'India-Tour.jpg', targets: holders('Activist', 3)},
  {label: 'PIONEER ENTREPRENEUR', reward: '30000 BDT', note: 'Malaysia Tour or Cash Budget 30000 BDT', ...twice, picture: 'malaysia-tour.jpg', targets: holders('Basic', 3)},
  {label: 'ADVANCE ENTREPRENEUR', reward: '50000 BDT', note: 'Thailand Tour or Cash Budget 50000 BDT', ...twice, picture: 'Thailand-Tour.jpg', targets: holders('Pioneer', 3)},
  {label: 'EXHIBITOR ENTREPRENEUR', reward: '120000 BDT', note: 'Dubai Tour or Cash Budget 120000 BDT', ...twice, picture: 'Dubai-Tour.jpg', targets: holders('Advance', 3)},
  {label: 'CONSUL ENTREPRENEUR', reward: '300000 BDT', note: 'China Tour or Cash Budget 300000 BDT', ...twice, picture: 'China-Tour.jpg', targets: holders('Exhibitor', 3)},
  {label: 'PREMIUM ENTREPRENEUR', reward: '700000 BDT', note: 'Hajj or Europe Tour or Cash Budget 700000 BDT', ...twice, picture: 'Hajj-Europe-Tour.jpg', targets: holders('Consul', 2)},
  {label: 'EXECUTIVE ENTREPRENEUR', reward: '3000000 BDT', note: 'Luxury Car or Cash Budget 3000000 BDT', ...twice, picture: 'Luxury-Flat.jpg', targets: holders('Premium', 2)},
  {label: 'ELITE ENTREPRENEUR', reward: '7000000 BDT', note: 'Luxury Flat or Cash Budget 7000000 BDT', ...twice, picture: 'Luxury-Car.jpg', targets: holders('Executive', 2)},
];
