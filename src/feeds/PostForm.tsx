import {useUser} from '../core/member/session';
import type {Feed} from '../core/posts/posts';
import {bookmark, goBack, navigation} from '../core/routes/openRoute';
import {heed, Refusal} from '../core/servers/servers';
import {ask} from '../core/ui/ask';
import {Button} from '../core/ui/Button';
import {Form} from '../core/ui/Form';
import {Page} from '../core/ui/Page';
import {useAction} from '../core/ui/useAction';
import {useDraft} from '../core/ui/useDraft';
import {forms, type Values} from './forms';
import {kinds} from './kinds';
import {Author} from './PostParts';
import {sendPost} from './requests';

/** The forms that have sent something since the app was started: one that was closed meanwhile doesn't know what became of it. */
const active = new Set<string>();

type Draft = {values: Values; sending?: boolean; /** Nobody knows whether it has arrived. */ unsure?: boolean};

/** Where members write a post. It stands in its feed once the staff have approved it. */
export const postForm = (path: Feed) => {
  const kind = kinds[path];
  const {blank, fields, ready, question} = forms[path];
  const initial: Draft = {values: {...blank, description: '', photo: null}};

  return function PostForm() {
    const user = useUser()!;
    const [{values, sending: sent, unsure: doubtful}, keep] = useDraft(kind.write, initial);
    const sending = sent && active.has(kind.write);
    const unsure = doubtful || (sent && !sending);
    const set = (changes: Partial<Values>) => keep(({values: old}) => ({values: {...old, ...changes}, unsure}));
    const [post] = useAction(async () => {
      const text = unsure ? 'আগের বার পোস্টটি পৌঁছেছে কি না জানা যায়নি। আবার পাঠালে একই পোস্ট দুইবার হতে পারে। তবুও পাঠাবেন?' : question;
      if (!(await ask({title: 'Post', text, yes: 'YES', no: 'NO'}))) return;
      const {photo, ...record} = values;
      // A photo may take minutes. Whatever the person has opened meanwhile stays, and this closes when they're back.
      const back = bookmark();
      active.add(kind.write);
      keep({values, sending: true});
      try {
        await sendPost(kind, record, photo);
      } catch (problem) {
        const refused = problem instanceof Refusal;
        keep({values, unsure: !refused});
        if (refused) throw problem;
        heed(problem);
        throw new Refusal('পোস্টটি পৌঁছেছে কি না জানা যায়নি। আপনার লেখা ও ছবি পোস্টের ফর্মে রয়ে গেছে।');
      }
      keep(undefined);
      // It may have been left, and opened anew.
      if (navigation.getCurrentRoute()?.name === kind.write) goBack();
      else void back().then(goBack);
    });
    const button = <Button caption="POST" busy={sending} disabled={!ready(values)} onPress={post} />;
    return (
      <Page>
        <Author user={user} date={new Date()}>
          {kind.headed ? null : button}
        </Author>
        <Form fields={fields.map(field => ({...field, disabled: sending}))} values={values} set={set} />
        {kind.headed ? button : null}
      </Page>
    );
  };
};
