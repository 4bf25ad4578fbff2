import {useUser} from '../core/member/session';
import type {Feed} from '../core/posts/posts';
import {bookmark, goBack, navigation} from '../core/routes/openRoute';
import {Button} from '../core/ui/Button';
import {Form} from '../core/ui/Form';
import {Page} from '../core/ui/Page';
import {useAction} from '../core/ui/useAction';
import {useKeptForm} from '../core/ui/useKeptForm';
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
    const {values, set, formName, sending, unsure, agree, send} = useKeptForm(kind.write, initial);
    const [post] = useAction(async () => {
      if (!(await agree({title: 'Post', text: question}))) return;
      const {photo, ...record} = values;
      // A photo may take minutes. Whatever the person has opened meanwhile stays, and this closes when they're back.
      const back = bookmark();
      await send(() => sendPost(kind, record, photo));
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
        <Form fields={fields.map(field => ({...field, disabled: sending}))} values={values} set={set} formName={formName} unsure={unsure} />
        {kind.headed ? button : null}
      </Page>
    );
  };
};
