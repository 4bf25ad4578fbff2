import {useUser} from '../core/member/session';
import {useLoad} from '../core/servers/queries';
import {main} from '../core/servers/servers';
import {faceOf, Ratings, type Review} from '../core/shop/Ratings';
import {askReviews, doctorPicture} from './requests';

/** One picture stands beside all reviews, the doctor's beside the replies. */
export const facesOfDoctors = (_: Review, {mypic, doctorpic}: {mypic?: string | null; doctorpic?: string | null}) =>
  [faceOf(mypic), doctorPicture(doctorpic)] as const;
export const replier = () => 'ডাক্তার রিপ্লে';

/** What patients say of the signed-in doctor, who replies to each of them once. */
export function DoctorReviewsHistory() {
  const {id} = useUser()!;
  const load = useLoad(['doctorReviews', id, String(id)], () => askReviews(id));
  return (
    <Ratings
      title="ডাক্তার রিভিউ"
      load={load}
      faces={facesOfDoctors}
      replier={replier}
      reply={(review, text) => main('doctor', {submitreplay: text, id: review.id})}
    />
  );
}
