export const reactions = ['like', 'love', 'haha', 'yay', 'wow', 'sad', 'angry'] as const;
export type Reaction = (typeof reactions)[number];

type Text = string | null | undefined;

/** Everybody's reaction in one text, "7#love,9#like": who, and which. */
export const entriesOf = (react: Text) =>
  (react ?? '')
    .split(/,+/)
    .filter(Boolean)
    .map(entry => entry.split('#'));

/** A member's own reaction; the last one, should there be several. */
export const reactionOf = (react: Text, uid: number) =>
  entriesOf(react).findLast(([id]) => id === String(uid))?.[1] as Reaction | undefined;

/** The text with another reaction of a member, which comes first; without one there's none of theirs any more. */
export const withReaction = (react: Text, uid: number, reaction?: Reaction) =>
  [...(reaction ? [[String(uid), reaction]] : []), ...entriesOf(react).filter(([id]) => id !== String(uid))]
    .map(entry => entry.join('#'))
    .join(',');
