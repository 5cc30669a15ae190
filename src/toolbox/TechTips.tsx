/*
 * Loads a list of videos when the screen opens and shows each as a row with picture, duration,
 * title and channel. A single state value carries the screen from loading to either the list or a
 * failure, and the retry button goes through the same load again. Pressing a row builds the
 * player's address from the video's id and navigates to the screen that plays it.
 */
import { useCallback, useEffect, useState } from 'react';
import { Image, Pressable, StyleSheet, View } from 'react-native';
import { config, getAppName } from '@/core/configuration/config';
import { constants } from '@/core/constants';
import type { ScreenProps } from '@/core/navigation/mainStack';
import { LiteratureDocsTipsRoutes } from '@/core/navigation/routes';
import { t } from '@/core/texts/i18n';
import { FailureNote } from '@/ui/layout/FailureNote';
import { Page } from '@/ui/layout/Page';
import { PageList } from '@/ui/layout/PageList';
import { Text } from '@/ui/Text';
import { theme } from '@/ui/theme/theme';
import { parseDuration } from './techTips/duration';
import { loadVideos, type Video } from './techTips/videoList';

/**
 * Read once when the module loads. It chooses between two sets of texts, for the heading and for
 * the accessibility hint of a row.
 */
const isDaxo = getAppName() === constants.BRANDS.DAXO;

/** The maker's short technical videos. */
export function TechTips({ navigation }: ScreenProps) {
  // One value for three situations, so the screen can't be loading and failed at once. An array
  // means that loading succeeded, even if it is empty.
  const [videos, setVideos] = useState<Video[] | 'loading' | 'failed'>('loading');

  // The empty dependency list keeps the function's identity, so the effect below runs on mount and
  // not after each render. With a new function every time, each state change would start another
  // load.
  const load = useCallback(() => {
    setVideos('loading');
    // The second argument of then catches a rejected load. The error itself is dropped, and the
    // user gets a note with a retry.
    loadVideos().then(setVideos, () => setVideos('failed'));
  }, []);
  // Works as an effect because load returns nothing. If it returned its promise, React would take
  // that for a cleanup function.
  useEffect(load, [load]);

  const play = (id: string) => {
    navigation.navigate(LiteratureDocsTipsRoutes.TechTipVideos, {
      url: `${config.API_ENDPOINTS.TECH_TIPS_PLAYER}${id}?&autoplay=1`,
      type: 'url',
    });
  };

  // The list gets an empty array while loading and after a failure. The failure note depends on
  // the state and not on the array, so a list that loaded without videos shows just the heading.
  return (
    <Page layout="bare" isLoading={videos === 'loading'}>
      <PageList
        data={Array.isArray(videos) ? videos : []}
        // A playlist may hold a video twice.
        keyExtractor={(_, position) => String(position)}
        renderItem={({ item }) => <TechtipItem video={item} onPress={() => play(item.id)} />}
        showsVerticalScrollIndicator={false}
        ListHeaderComponent={
          <Text size="h2" face="bold" style={styles.heading}>
            {isDaxo ? t('videos.heading') : t('techTip.heading')}
          </Text>
        }
        ListEmptyComponent={videos === 'failed' ? <FailureNote onRetry={load} /> : undefined}
      />
    </Page>
  );
}

/**
 * Snippet and contentDetails may be missing. The row then stays pressable, with the absent texts
 * left blank.
 */
function TechtipItem({ video: { snippet, contentDetails }, onPress }: { video: Video; onPress: () => void }) {
  // An empty text means there is no duration to show, and the dark plate over the picture is left
  // out.
  const duration = parseDuration(contentDetails?.duration);
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityHint={isDaxo ? t('videos.a11y.videoHint') : t('techTip.a11y.techTipHint')}
      onPress={onPress}
      style={({ pressed }) => [styles.row, pressed && styles.pressed]}
    >
      <View style={styles.picture}>
        <Image source={{ uri: snippet?.thumbnails?.default?.url }} resizeMode="cover" style={StyleSheet.absoluteFill} />
        {duration !== '' && (
          <View style={styles.plate}>
            <Text size="p" face="medium" color="white">
              {duration}
            </Text>
          </View>
        )}
      </View>
      <View style={styles.texts}>
        <Text size="h4" face="bold" leading="label">
          {snippet?.title}
        </Text>
        <Text size="h5" color="secondaryDark">
          {snippet?.channelTitle}
        </Text>
      </View>
    </Pressable>
  );
}

const { colors } = theme;

/**
 * Picture and texts share the width 2 to 3 until the picture reaches 151, which at a height of 85
 * is close to 16:9. The hidden overflow clips the thumbnail to the rounded corners.
 */
const styles = StyleSheet.create({
  heading: { paddingTop: 24, paddingBottom: 12, paddingHorizontal: 16 },
  row: {
    flexDirection: 'row',
    gap: 12,
    paddingVertical: 12,
    paddingHorizontal: 16,
    borderBottomWidth: 1,
    borderBottomColor: colors.grey[200],
  },
  pressed: { backgroundColor: colors.grey[100] },
  picture: {
    flex: 2,
    maxWidth: 151, // the videos' own shape
    height: 85,
    overflow: 'hidden',
    borderRadius: theme.borderRadius / 2,
    backgroundColor: colors.grey[110],
  },
  plate: {
    position: 'absolute',
    right: 4,
    bottom: 4,
    paddingHorizontal: 4,
    borderRadius: 2,
    backgroundColor: 'rgba(0, 0, 0, 0.8)',
  },
  texts: { flex: 3, gap: 4 },
});
