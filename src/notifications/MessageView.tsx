/*
 * Lays out a single message as a page: a head with face, title, sender and time, then the text,
 * its picture and whatever children the caller adds. It loads nothing and keeps no state, so
 * notices of members and messages of the staff can share it.
 */
import type {ReactNode} from 'react';
import {StyleSheet, Text, View} from 'react-native';
import {MessagePicture} from '../core/messages/messageParts';
import {longTime} from '../core/ui/days';
import {LinkedText} from '../core/ui/LinkedText';
import {Page} from '../core/ui/Page';
import {beginningOf} from '../core/ui/texts';
import {colors, space, type} from '../core/ui/tokens';

/**
 * Any of these may be missing. Title and description fall back to '' before they are trimmed, so
 * an undefined one shows as nothing and not as the word "undefined".
 */
type Message = {title?: string; description?: string; uploadFile?: string | null};
type Props = {
  message: Message;
  /** Its sender's name, unless it's the platform's. */ from?: string;
  date?: string;
  /**
   * Goes to `MessagePicture` with the file's name: staff messages pass 'inbox', members' notices
   * 'notification'.
   */
  folder: 'inbox' | 'notification';
  /** Whose it is. */ face: ReactNode;
  children?: ReactNode;
};

/** One message, whole. */
export const MessageView = ({message: {title, description, uploadFile}, from, date, folder, face, children}: Props) => (
  <Page style={styles.page}>
    <View style={styles.head}>
      {face}
      <View style={styles.texts}>
        <Text selectable role="heading" style={type.heading}>
          {beginningOf(String(title ?? '').trim())}
        </Text>
        {from ? <Text style={type.body}>{beginningOf(from, 60)}</Text> : null}
        <Text style={type.quiet}>{longTime(date)}</Text>
      </View>
    </View>
    <LinkedText selectable style={type.body}>
      {String(description ?? '').trim()}
    </LinkedText>
    <MessagePicture folder={folder} name={uploadFile} />
    {children}
  </Page>
);

const styles = StyleSheet.create({
  page: {backgroundColor: colors.white},
  head: {flexDirection: 'row', gap: space.m},
  texts: {flex: 1, gap: space.xs},
});
