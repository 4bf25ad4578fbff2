import {hasCourse} from '../core/lessons/hasCourse';
import {useUser} from '../core/member/session';
import {useLoad} from '../core/servers/queries';
import {useReturn} from '../core/ui/inView';
import {Tabs} from '../core/ui/Tabs';
import {CourseClasses} from './CourseClasses';
import {CourseLeadershipDashboard} from './CourseLeadershipDashboard';
import {CoursePurchase} from './CoursePurchase';
import {Waiting} from './Waiting';

const tabs = [
  {title: 'কোর্স', draw: () => <CourseClasses />},
  {title: 'লিডারশিপ', draw: () => <CourseLeadershipDashboard />},
];

/** The course and its levels of leadership for those who have bought it, the offer for all others. */
export function CourseDashboard() {
  const {id} = useUser()!;
  const check = useLoad(['hasCourse', id], () => hasCourse(id));
  useReturn(check.reload);
  if (check.data === undefined) return <Waiting of="কোর্সটি" {...check} />;
  return check.data ? <Tabs tabs={tabs} /> : <CoursePurchase />;
}
