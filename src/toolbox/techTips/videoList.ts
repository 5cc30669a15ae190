/*
 * Loads the tech tips' videos in two steps, because the playlist is read only for its ids and the
 * details come from a second request. Both answers pass through readers that check their shape
 * before anything uses them.
 */
import { config } from '@/core/configuration/config';
import { answerTimeout } from '@/server/rest/sendRequest';
import { listOf, type Reader, record, type Sound, text, texts } from '@/server/rest/soundAnswer';

/**
 * loadVideos takes the videoId of each entry without a further check, so this reader has to vouch
 * for it.
 */
const listed = record({ contentDetails: record(texts('videoId'), 'videoId') }, 'contentDetails');

const video = record(
  {
    id: text,
    snippet: record({ ...texts('title', 'channelTitle'), thumbnails: record({ default: record(texts('url')) }) }),
    contentDetails: record(texts('duration')),
  },
  'id',
);
/**
 * Derived from the reader, so type and check change together.
 */
export type Video = Sound<typeof video>;

/**
 * Already encoded: it goes into the addresses as it stands.
 */
const parts = 'part=contentDetails%2C+snippet';

async function ask<Item>(address: string, item: Reader<Item>, signal: AbortSignal) {
  const answer = await fetch(address, { signal });
  if (!answer.ok) throw new Error(`The video platform answered ${answer.status}`);
  const found = record({ items: listOf(item) })(await answer.json());
  // An empty list is a valid answer and passes; only a missing one throws.
  if (!found?.items) throw new Error('The video platform gave no list');
  return found.items;
}

/** The first 25 videos of the tech tips' playlist. */
export async function loadVideos(): Promise<Video[]> {
  const { API_ENDPOINTS: paths, TECH_TIP_PLAYLIST_ID, TECH_TIP_KEY, TECH_TIP_VIDEOS_KEY } = config;
  // One signal and one timer serve both requests, so the limit covers them together.
  const stop = new AbortController();
  const timer = setTimeout(() => stop.abort(), answerTimeout);
  try {
    const playlist = await ask(
      `${paths.TECH_TIPS}?${parts}&playlistId=${TECH_TIP_PLAYLIST_ID}&key=${TECH_TIP_KEY}&maxResults=25`,
      listed,
      stop.signal,
    );
    const ids = playlist.map(({ contentDetails }) => contentDetails.videoId);
    // The platform refuses a question about no video.
    if (ids.length === 0) return [];
    // The await matters: without it, the finally block would stop the timer while this request is
    // still running.
    return await ask(
      `${paths.TECH_TIPS_VIDEOS}?id=${ids.join(',')}&${parts}&key=${TECH_TIP_VIDEOS_KEY}`,
      video,
      stop.signal,
    );
  } finally {
    clearTimeout(timer);
  }
}
