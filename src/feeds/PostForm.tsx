import {useUser} from '../core/member/session';
import type {Feed} from '../core/posts/posts';
import {bookmark, goBack} from '../core/routes/openRoute';
import {ask} from '../core/ui/ask';
import {Button} from '../core/ui/Button';
import {Form, useForm} from '../core/ui/Form';
import {Page} from '../core/ui/Page';
import {useAction} from '../core/ui/useAction';
import {forms, type Values} from './forms';
import {kinds} from './kinds';
import {Author} from './PostParts';
import {sendPost} from './requests';

/** Where members write a post. It stands in its feed once the staff have approved it. */
export const postForm = (path: Feed) => {
  const kind = kinds[path];
  const {blank, fields, ready, question} = forms[path];
  const initial: Values = {...blank, description: '', photo: null};

  return function PostForm() {
    const user = useUser()!;
    const {values, set} = useForm(initial);
    const [post, busy] = useAction(async () => {
      if (!(await ask({title: 'Post', text: question, yes: 'YES', no: 'NO'}))) return;
      const {photo, ...record} = values;
      // A photo may take minutes. Whatever the person has opened meanwhile stays, and this closes when they're back.
      const back = bookmark();
      await sendPost(kind, record, photo);
      void back().then(goBack);
    });
    const button = <Button caption="POST" busy={busy} disabled={!ready(values)} onPress={post} />;
    return (
      <Page>
        <Author user={user} date={new Date()}>{kind.headed ? null : button}</Author>
        <Form fields={fields.map(field => ({...field, disabled: busy}))} values={values} set={set} />
        {kind.headed ? button : null}
      </Page>
    );
  };
};
