/*
 * Draws the field for a comment or a reply, its send button and, for a reply, a line that names
 * the addressee and can be closed. It keeps no state of its own: the draft comes from the parent,
 * and typing, cancelling and sending go back to it through callbacks. The field is controlled, so
 * onChange has to store the text, or what was typed would vanish again.
 */
import Ionicons from '@expo/vector-icons/Ionicons';
import type {Ref} from 'react';
import {Pressable, StyleSheet, Text, TextInput, View} from 'react-native';
import {useUser} from '../core/member/session';
import {Face} from '../core/posts/Face';
import {Doubt} from '../core/ui/drafts';
import {NewsFeedStyle} from '../core/ui/SharedStyles/messages';
import {colors, space, type} from '../core/ui/tokens';
import type {Draft} from './CommentsScreen';

type Props = {
  draft: Draft;
  onChange: (text: string) => void;
  /**
   * Ends the reply to somebody; it doesn't stop a comment that is being sent.
   */
  onCancel: () => void;
  onSend: () => void;
  /**
   * Blocks the send button only. One can go on typing, whereas `sending` locks the field too.
   */
  busy: boolean;
  /** What stands there is on its way. */
  sending: boolean;
  /** It may have arrived already. */
  unsure: boolean;
  /**
   * Goes to the text field itself, so that the parent can put the cursor there.
   */
  ref?: Ref<TextInput>;
};

/** Where a comment or a reply is written. */
export function CommentBox({draft: {text, to}, onChange, onCancel, onSend, busy, sending, unsure, ref}: Props) {
  // Spaces and line breaks alone can't be sent. The trimming is just for this check: the draft
  // keeps its blanks.
  const idle = busy || sending || !text.trim();
  return (
    <View style={styles.box}>
      <Doubt unsure={unsure} />
      {to ? (
        <View style={styles.line}>
          <Text style={[type.quiet, styles.fill]}>{`Reply to ${to.name}`}</Text>
          <Pressable role="button" aria-label="বন্ধ" hitSlop={space.m} onPress={onCancel}>
            <Ionicons name="close" size={20} color={colors.quiet} />
          </Pressable>
        </View>
      ) : null}
      <View style={styles.line}>
        <Face pic={useUser()?.pic} size={36} />
        <TextInput
          ref={ref}
          autoFocus
          multiline
          editable={!sending}
          aria-label="Write a comments..."
          placeholder="Write a comments..."
          placeholderTextColor={colors.quiet}
          value={text}
          onChangeText={onChange}
          style={[NewsFeedStyle.postInput, styles.input]}
        />
        <Pressable role="button" aria-label="পাঠান" hitSlop={space.s} disabled={idle} onPress={onSend} style={idle && styles.idle}>
          <Ionicons name="send" size={26} color={colors.accent} />
        </Pressable>
      </View>
    </View>
  );
}

/**
 * In a browser, the outline of width 0 hides the ring around the focused field.
 */
const styles = StyleSheet.create({
  box: {gap: space.s, padding: space.s, borderTopWidth: 1, borderTopColor: colors.line, backgroundColor: colors.white},
  line: {flexDirection: 'row', alignItems: 'center', gap: space.s},
  fill: {flex: 1},
  input: {outlineStyle: 'solid', outlineWidth: 0},
  idle: {opacity: 0.3},
});
