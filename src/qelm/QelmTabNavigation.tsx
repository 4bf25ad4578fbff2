import {Tabs} from '../core/ui/Tabs';
import {QelmHome} from './QelmHome';
import {QelmLeadershipIndex} from './QelmLeadershipIndex';

const tabs = [
  {title: 'কেল্ম প্রোডাক্ট', draw: () => <QelmHome />},
  {title: 'কেল্ম লিডারশীপ', draw: () => <QelmLeadershipIndex />},
];

/** Where the own goods and what they bring begin. */
export const QelmTabNavigation = () => <Tabs tabs={tabs} />;
