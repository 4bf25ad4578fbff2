/*
 * Leads whoever asks for help through a dialogue kept as a list of lines: greeting, name, number,
 * category and, once `direct` is set, the problem in words. The length of that list decides what
 * is asked next, so an answer only has to add its line. The finished list becomes a request for a
 * room, held in a ref so that another try sends the same one. When the room is open, the visitor
 * is kept, the dialogue is set back to its beginning and the chat opens.
 */
import {useEffect, useRef, useState} from 'react';
import {currentUser} from '../../core/member/session';
import {keepVisitor} from '../../core/messages/support';
import {dropRoutes, openRoute, presence} from '../../core/routes/openRoute';
import {useLoad} from '../../core/servers/queries';
import {otherwise, Refusal} from '../../core/servers/servers';
import {Button} from '../../core/ui/Button';
import {useReturn} from '../../core/ui/inView';
import {Loader} from '../../core/ui/Loader';
import {Message} from '../../core/ui/Message';
import {Page} from '../../core/ui/Page';
import {catchStrayTap} from '../../core/ui/StrayTaps';
import {useAction} from '../../core/ui/useAction';
import {useDraft} from '../../core/ui/useDraft';
import {Bubble} from '../conversation/Bubble';
import {Answer, steps} from './Answer';
import {line, opened, openRoom, requestOf, welcome, type Line, type RoomRequest} from './dialogue';
import {Questions} from './Questions';
import {askQuestions, type Category} from './requests';

/** Asks a guest or a member what the matter is, offers ready answers, and opens their room. */
export function CreateToken() {
  const [lines, setLines] = useState<Line[]>(() => [welcome()]);
  const [category, setCategory] = useState<Category>();
  const [direct, setDirect] = useState(false);
  const {data: ready, failed, reload} = useLoad(['support questions'], askQuestions, {once: true});
  const request = useRef<RoomRequest>(undefined);
  // How the last failed try ended: true if it was refused, false if it may have arrived all the
  // same. `comeBack` depends on the difference.
  const refused = useRef(false);
  const [problem, keepProblem] = useDraft('support problem', '');
  const begin = () => {
    setLines([welcome()]);
    setCategory(undefined);
    setDirect(false);
    request.current = undefined;
    refused.current = false;
  };
  const [send, busy] = useAction(async (all: Line[]) => {
    const there = presence();
    const member = currentUser()?.id;
    // Has to be read before the next line fills the ref: false on the first try, true whenever the
    // same request goes out again.
    const again = !!request.current;
    request.current ??= await requestOf(all, category!);
    const user = await openRoom(request.current, again).catch(failure => {
      refused.current = failure instanceof Refusal;
      throw failure;
    });
    // If somebody else has signed in or out during the wait, the room isn't kept as theirs, and
    // the dialogue stays as it is.
    if (currentUser()?.id !== member) return;
    await keepVisitor(user);
    begin();
    keepProblem(undefined);
    if (there()) openRoute('SupportChat', {room: {id: user.room!.id}});
    // Back leads to where they came from: a second room would be refused.
    void dropRoutes('CreateToken');
  });
  // A request that may have arrived stays while its room may be open: another one would be a second room.
  const [comeBack, looking] = useAction(async () => {
    // After a refusal nothing counts as sent, so the dialogue begins anew at once. Otherwise the
    // request is asked after first, and nothing is reset while a try is still running.
    const sent = refused.current ? undefined : request.current;
    if (busy || (sent && (await otherwise(true, opened(sent))))) return;
    begin();
  });
  useReturn(comeBack);
  // The next question lies where the last one was answered.
  useEffect(catchStrayTap, [lines, direct]);

  // Builds the new list itself, because `lines` keeps its old value until the next render and
  // `send` would miss the last answer.
  const answer = (text: string) => {
    const all = [...lines, line(text)];
    setLines(all);
    if (direct) void send(all);
  };
  // One line asks for the name, two for the number. With four lines the lookup at place 3 finds
  // nothing, and `direct` makes it the problem.
  const step = (['name', 'mobile'] as const)[lines.length - 1] ?? (direct && 'problem');
  const choosing = lines.length > 2 && !direct;
  const choose = (chosen: Category) => {
    setCategory(chosen);
    answer(chosen.problem_type);
  };
  // Takes out the line that `choose` added: four lines become three, and the categories show
  // again.
  const unchoose = () => {
    setCategory(undefined);
    setLines(lines.slice(0, -1));
  };
  // Five lines mean that the problem has been written and sent once. If that failed, a button
  // remains that sends the same lines again.
  return (
    <Page title="কিভো সাপোর্ট সেন্টার">
      {lines.map(said => (
        <Bubble key={said.at + said.text} {...said} />
      ))}
      {choosing ? (
        ready ? (
          <Questions {...ready} category={category} choose={choose} unchoose={unchoose} goOn={() => setDirect(true)} />
        ) : failed ? (
          <Message text="প্রশ্নের তালিকাটি দেখানো যাচ্ছে না।" retry={reload} />
        ) : (
          <Loader width={330} height={120} />
        )
      ) : lines.length > 4 ? (
        <Button caption="সাবমিট" busy={busy || looking} onPress={() => send(lines)} />
      ) : step ? (
        <Answer key={step} {...steps[step]} onAnswer={answer} {...(direct && {typed: problem, keep: keepProblem})} />
      ) : null}
    </Page>
  );
}
