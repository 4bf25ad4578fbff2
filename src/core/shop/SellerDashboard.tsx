/*
 * Draws the start page of somebody who sells, wholly from what its caller hands in: the caller
 * loads the data, decides where the tiles lead and hangs its own counts in as `children`. Of
 * `load.data` the page only asks whether it is there; the values themselves never reach it. The
 * lesson is the one thing it opens by itself, and the tutorial element stands beside the page, not
 * among its children.
 */
import Ionicons from '@expo/vector-icons/Ionicons';
import type {ReactNode} from 'react';
import {Pressable, StyleSheet, Text, View, type ImageSourcePropType} from 'react-native';
import {openLesson} from '../lessons/openLesson';
import {TutorialCommonScreen} from '../lessons/TutorialCommonScreen';
import {useNoticeBoard} from '../messages/useNoticeBoard';
import {Button} from '../ui/Button';
import {Image} from '../ui/Image';
import {useReturn} from '../ui/inView';
import {Page} from '../ui/Page';
import {Tiles, type Tile} from '../ui/Tiles';
import {colors, space, type} from '../ui/tokens';
import {useAction} from '../ui/useAction';

type Props = {
  /**
   * `busy` reaches the page's refresh only once `data` is there: on a first load, with `busy` true
   * and `data` undefined, it gets false.
   */
  load: {data?: unknown; busy: boolean; reload: () => unknown};
  banner: ImageSourcePropType;
  onBanner: () => unknown;
  name?: string;
  /**
   * Decides what the name is: with it a button, without it a plain heading that takes no press.
   */
  onName?: () => unknown;
  /** Three stand in a row. */
  tiles: readonly Tile[];
  rules: {caption: string; onPress: () => unknown};
  /** What the button says that opens the lesson for sellers. */
  training: string;
  children?: ReactNode;
};

/** Where somebody works from who sells: the banner, the ways to all the rest, and what `children` count. */
export function SellerDashboard({load: {data, busy, reload}, banner, onBanner, name, onName, tiles, rules, training, children}: Props) {
  // `opening` goes to the lesson's button as its `busy`, so the wait shows there and not on the
  // whole page.
  const [train, opening] = useAction(() => openLesson('vendorship'));
  useNoticeBoard('vendor');
  useReturn(reload);
  // Five tiles become a row of three and one of two; with three or fewer the second `Tiles` gets
  // an empty list. A missing name leaves an empty text.
  return (
    <>
      <Page refresh={{busy: busy && !!data, reload}} style={styles.page}>
        <View>
          <Image source={banner} resizeMode="cover" style={styles.banner} />
          <Pressable role="button" aria-label="ব্যানার আপলোড করুন" onPress={() => void onBanner()} style={styles.edit}>
            <Ionicons name="create-outline" size={24} color={colors.white} />
          </Pressable>
        </View>
        <Text role={onName ? 'button' : 'heading'} onPress={onName && (() => void onName())} style={styles.name}>
          {String(name ?? '').toUpperCase()}
        </Text>
        <View style={styles.tiles}>
          <Tiles tiles={tiles.slice(0, 3)} />
          <Tiles tiles={tiles.slice(3)} />
        </View>
        <Button caption={rules.caption} onPress={() => void rules.onPress()} />
        <Button caption={training} color={colors.primary} busy={opening} onPress={train} />
        {children}
      </Page>
      <TutorialCommonScreen data="resellerUserTutorials" />
    </>
  );
}

/**
 * The negative margins widen the banner and the tiles by `space.m` on both sides, beyond the
 * page's other content.
 */
const styles = StyleSheet.create({
  page: {paddingTop: 0},
  banner: {height: 150, marginHorizontal: -space.m, backgroundColor: colors.blank},
  edit: {position: 'absolute', top: space.s, right: 0, padding: space.s, borderRadius: 22, backgroundColor: colors.dim},
  tiles: {marginHorizontal: -space.m},
  name: {...type.heading, textAlign: 'center'},
});
