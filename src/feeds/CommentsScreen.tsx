/*
 * Makes the page with a post's comments and the box for writing one. usePost finds the post first;
 * the list then loads, and `threads` flattens comments and replies into rows. As the list is
 * inverted, a comment A with the replies r1 and r2 becomes r2, r1, A, and is read from the top as
 * A, r1, r2. The draft lives in useDraft and is shared by the box, the "Reply" links and the
 * sending.
 */
import {useCallback, useMemo, useRef} from 'react';
import {ActivityIndicator, type TextInput} from 'react-native';
import {useTelling, type Feed, type FeedPost} from '../core/posts/posts';
import {presence} from '../core/routes/openRoute';
import {PagedList, usePagedList} from '../core/ui/List';
import {Message} from '../core/ui/Message';
import {Page} from '../core/ui/Page';
import {colors} from '../core/ui/tokens';
import {useAction} from '../core/ui/useAction';
import {useDraft} from '../core/ui/useDraft';
import {CommentBox} from './CommentBox';
import {CommentRow} from './CommentRow';
import {askComments, commentsKey, threadOf, writeComment} from './comments';
import {kinds} from './kinds';
import {CommentSkeleton} from './PinPostSkeleton';
import type {PostParams} from './postId';
import {usePost} from './usePost';

/** Each comment with its replies, in a list that begins at its foot. */
const threads = (comments: FeedPost[] = []) => comments.flatMap(comment => [...(comment.replys || [])].reverse().concat(comment));

/** What is being written, and to whom it replies. */
export type Draft = {text: string; to?: {thread: number; name: string}};
const empty: Draft = {text: ''};

/** The draft as a reply, which begins with a name, or as a comment of its own. What was typed stays. */
function addressed({text, to}: Draft, comment?: FeedPost): Draft {
  const typed = to && text.startsWith(`${to.name} `) ? text.slice(to.name.length + 1) : text;
  const name = `@${comment?.user?.userName}`;
  // A reply to a reply needs the thread too, so it is threadOf that says where the text belongs.
  // Without a comment, `to` is dropped and the text stands alone.
  return comment ? {text: `${name} ${typed}`, to: {thread: threadOf(comment), name}} : {text: typed};
}

/** What members say of a post. */
export const commentsScreen = (path: Feed) => {
  const kind = kinds[path];

  return function CommentsScreen(params: PostParams) {
    const {id, post, busy: finding, reload} = usePost(kind, params);
    // The comments aren't asked for until the post is there.
    const list = usePagedList<FeedPost>({
      key: commentsKey(kind, id),
      page: last => askComments(kind, id, last),
      rowsToGoOn: 10,
      enabled: !!post,
    });
    // While nothing has loaded, the rows stay undefined rather than become an empty list, so that
    // "not yet" can be told from "none".
    const rows = useMemo(() => list.rows && threads(list.rows), [list.rows]);
    const telling = useTelling();
    const waits = telling || finding || list.renewing;

    const input = useRef<TextInput>(null);
    // The kind and the post's id are in the key, so each post has a draft of its own.
    const [draft, keep, {sending, unsure, agree, send: deliver}] = useDraft(`${kind.comments} ${id}`, empty);
    const reply = useCallback(
      (comment?: FeedPost) => {
        // Works on the latest draft instead of the one at the last render. So `reply` doesn't
        // depend on the text, and typing doesn't give the rows a new callback.
        keep(old => addressed(old, comment));
        if (comment) input.current?.focus();
      },
      [keep],
    );
    const [send] = useAction(async () => {
      // Nothing is sent without this consent, and the draft stays as it is.
      if (!(await agree())) return;
      // Taken before the wait, so that it can tell afterwards whether the member is still on this
      // page.
      const there = presence();
      // The post is there by now: the box can't send without one.
      const comment = await deliver(() => writeComment(kind, post!, draft.text, draft.to?.thread));
      if (comment) list.add(comment);
      // A phone has put its keyboard away meanwhile.
      if (there()) input.current?.focus();
    });

    const author = post?.user?.id;
    const row = useCallback(
      (comment: FeedPost) => <CommentRow kind={kind} comment={comment} author={author} onReply={reply} />,
      [author, reply],
    );
    // This and the next early return have to stay below all hooks, which React needs in the same
    // order at each render.
    if (!post && !finding)
      return (
        <Page>
          <Message text="পোস্টটি দেখানো যাচ্ছে না।" retry={reload} />
        </Page>
      );
    if (path === 'onDemand' && (waits || (list.busy && !rows))) return <CommentSkeleton />;
    // An emptied field drops the draft only if it answers nobody. In a reply, the addressee stays
    // until the member cancels.
    return (
      <Page still>
        {waits ? <ActivityIndicator color={colors.accent} /> : null}
        <PagedList
          inverted
          list={{...list, rows}}
          row={row}
          empty="এখনো কোনো কমেন্ট নেই।"
          waiting={path === 'onDemand' ? <CommentSkeleton /> : undefined}
        />
        <CommentBox
          ref={input}
          draft={draft}
          onChange={text => keep(text || draft.to ? {...draft, text} : undefined)}
          onCancel={() => reply()}
          onSend={send}
          busy={telling || !post}
          sending={sending}
          unsure={unsure}
        />
      </Page>
    );
  };
};
