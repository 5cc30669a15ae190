/** The video platform: the tech tips' playlist, what is known about each video, its picture and its player. */
import { developmentValues } from '@/platform/buildConfiguration/developmentValues.ts';
import { type Answer, type Route, type SimRequest, status } from '../http.ts';

/**
 * Makes thirty videos from ten titles when the module loads, and answers all four routes from that
 * list. The two JSON routes check their own key through `needsKey` and shape each video with
 * `entryOf`; the picture and the player go through `about`, which finds a video by id and draws
 * it. Everything about a video follows from its index, so it stays the same after a restart.
 */
const topics = [
  'Reading a Fault Code with Your Phone',
  'Cleaning the Flame Sensor',
  'Setting Cooling Airflow',
  'Checking the Pressure Switch Hose',
  'Replacing a Control Board, Start to Finish',
  'Measuring Heat Rise',
  'Why a Limit Switch Opens',
  'Charging a Heat Pump in Winter',
  'Wiring the Solvane Wall Control',
  'Finding a Short on the 24 Volt Side',
];

/**
 * An ISO 8601 duration without empty hours or minutes, but always with seconds: 3723 gives
 * `PT1H2M3S`, 120 gives `PT2M0S`.
 */
const duration = (seconds: number) => {
  const [hours, minutes] = [Math.floor(seconds / 3600), Math.floor((seconds % 3600) / 60)];
  return `PT${hours ? `${hours}H` : ''}${minutes ? `${minutes}M` : ''}${seconds % 60}S`;
};

const shortest = 45;
/**
 * The one video with hours in its duration; the next longest has 45 + 29 * 37 = 1118 seconds.
 */
const longest = 3723;

const videos = Array.from({ length: 30 }, (_, index) => {
  // Index 10 starts the titles again as "Part 2", with the id `tip-11`.
  const part = Math.floor(index / topics.length);
  return {
    id: `tip-${index + 1}`,
    title: `${topics[index % topics.length]}${part ? `, Part ${part + 1}` : ''}`,
    seconds: index === 4 ? longest : shortest + index * 37,
    hue: (index * 47) % 360,
  };
});

type Video = (typeof videos)[number];

/**
 * Serves both JSON routes, so an entry carries the video's id twice, at the top and in
 * `contentDetails`.
 */
const entryOf = ({ id, title, seconds }: Video, { headers }: SimRequest) => ({
  id,
  snippet: {
    title,
    channelTitle: 'Technical Training',
    thumbnails: { default: { url: `http://${headers.host}/video-pictures/${id}` } },
  },
  contentDetails: { videoId: id, duration: duration(seconds) },
});

/**
 * Compares the key at each request, and a wrong one gets a 403 before `answer` runs.
 */
const needsKey =
  (key: string | undefined, answer: (request: SimRequest) => Answer) =>
  (request: SimRequest): Answer =>
    request.query.key === key ? answer(request) : status(403, { error: { code: 403, message: 'Bad API key' } });

const picture = ({ hue }: Video) =>
  `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 160 90"><rect width="160" height="90" fill="hsl(${hue} 35% 32%)"/>
<path d="M0 90 60 34l34 30 22-18 44 44z" fill="hsl(${hue} 35% 45%)"/><circle cx="126" cy="24" r="10" fill="hsl(${hue} 60% 75%)"/></svg>`;

/**
 * No film plays: a red bar grows to full width in as many seconds as the video lasts.
 */
const player = (video: Video) => `<!doctype html><html lang="en"><head><meta charset="utf-8">
<meta name="viewport" content="width=device-width"><title>${video.title}</title>
<style>body{margin:0;min-height:100vh;display:grid;align-content:center;background:#000;color:#fff;font:16px sans-serif}
svg{width:100%}p{margin:12px 16px}i{display:block;height:4px;background:red;animation:play ${video.seconds}s linear}
@keyframes play{from{width:0}to{width:100%}}</style></head>
<body><div>${picture(video)}<i></i><p>${video.title}</p></div></body></html>`;

const about =
  (type: string, draw: (video: Video) => string) =>
  ({ params }: SimRequest): Answer => {
    const video = videos.find(({ id }) => id === params.id);
    return video ? { text: draw(video), headers: { 'content-type': type } } : status(404);
  };

export const routes: Route[] = [
  {
    method: 'GET',
    path: '/youtube/v3/playlistItems',
    answer: needsKey(developmentValues.TECH_TIP_KEY, (request) => {
      if (request.query.playlistId !== developmentValues.TECH_TIP_PLAYLIST_ID) return status(404);
      // Five unless asked otherwise; more than thirty gives just the thirty.
      const items = videos.slice(0, Number(request.query.maxResults ?? 5));
      return { json: { items: items.map((video) => entryOf(video, request)) } };
    }),
  },
  {
    method: 'GET',
    path: '/youtube/v3/videos',
    answer: needsKey(developmentValues.TECH_TIP_VIDEOS_KEY, (request) => {
      const ids = (request.query.id ?? '').split(',');
      // Keeps the list's order, not that of the ids asked for. Unknown ids are left out, and
      // repeated ones count once.
      const items = videos.filter(({ id }) => ids.includes(id));
      return { json: { items: items.map((video) => entryOf(video, request)) } };
    }),
  },
  { method: 'GET', path: '/video-pictures/:id', answer: about('image/svg+xml', picture) },
  { method: 'GET', path: '/embed/:id', answer: about('text/html; charset=utf-8', player) },
];
