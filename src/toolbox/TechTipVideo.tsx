/*
 * Hands the url and type from the route's parameters to ContentViewer unchanged, and keeps no
 * state itself.
 */
import type { ScreenProps } from '@/core/navigation/mainStack';
import type { LiteratureDocsTipsRoutes } from '@/core/navigation/routes';
import { ContentViewer } from '@/ui/viewers/ContentViewer';

export const TechTipVideo = ({ route: { params } }: ScreenProps<typeof LiteratureDocsTipsRoutes.TechTipVideos>) => (
  <ContentViewer assetURL={params.url} assetType={params.type} />
);
