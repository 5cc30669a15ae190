import { config } from '@/core/configuration/config';
import { answerTimeout } from '@/server/rest/sendRequest';

export type Video = {
  id: string;
  snippet?: { title?: string; channelTitle?: string; thumbnails?: { default?: { url?: string } } };
  contentDetails?: { duration?: string };
};

type PlaylistAnswer = { items: { contentDetails: { videoId: string } }[] };

const parts = 'part=contentDetails%2C+snippet';

async function ask<Answer>(address: string, signal: AbortSignal): Promise<Answer> {
  const answer = await fetch(address, { signal });
  if (!answer.ok) throw new Error(`The video platform answered ${answer.status}`);
  return answer.json();
}

/** The first 25 videos of the tech tips' playlist. */
export async function loadVideos(): Promise<Video[]> {
  const { API_ENDPOINTS: paths, TECH_TIP_PLAYLIST_ID, TECH_TIP_KEY, TECH_TIP_VIDEOS_KEY } = config;
  const stop = new AbortController();
  const timer = setTimeout(() => stop.abort(), answerTimeout);
  try {
    const playlist = await ask<PlaylistAnswer>(
      `${paths.TECH_TIPS}?${parts}&playlistId=${TECH_TIP_PLAYLIST_ID}&key=${TECH_TIP_KEY}&maxResults=25`,
      stop.signal,
    );
    const ids = playlist.items.map(({ contentDetails }) => contentDetails.videoId);
    // The platform refuses a question about no video.
    if (ids.length === 0) return [];
    const details = await ask<{ items?: Video[] }>(
      `${paths.TECH_TIPS_VIDEOS}?id=${ids.join(',')}&${parts}&key=${TECH_TIP_VIDEOS_KEY}`,
      stop.signal,
    );
    return details.items ?? [];
  } finally {
    clearTimeout(timer);
  }
}
