/*
 * Shows the same trial video on three pages that snap into place one at a time. The page numbers
 * only make the rows and their keys; the address comes from settings alone.
 */
import {StyleSheet, useWindowDimensions, View} from 'react-native';
import {List} from '../core/ui/List';
import {VideoFrame} from '../core/ui/VideoFrame';
import {settings} from '../settings';

const pages = [0, 1, 2];

/** A developers' trial of videos that one turns over like pages. */
export function VideoTrial() {
  // Follows the window, so the pages fit again after a rotation.
  const height = useWindowDimensions().height - 50;
  return (
    <List
      pagingEnabled
      data={pages}
      initialNumToRender={pages.length}
      contentContainerStyle={null}
      keyExtractor={page => `id_${page}`}
      renderItem={() => (
        <View style={[styles.page, {height}]}>
          <VideoFrame url={`${settings.videoEmbed}${encodeURIComponent(settings.trialVideo)}?modestbranding=1`} style={styles.video} />
        </View>
      )}
    />
  );
}

/**
 * The video keeps its height of 500 and is centred in a page of any height.
 */
const styles = StyleSheet.create({page: {justifyContent: 'center', borderWidth: 1, backgroundColor: 'black'}, video: {height: 500}});
