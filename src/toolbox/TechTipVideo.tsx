import type { ScreenProps } from '@/core/navigation/mainStack';
import { ContentViewer } from '@/ui/viewers/ContentViewer';

export type TechTipVideoParams = { url: string; type: string };

export const TechTipVideo = ({ route: { params } }: ScreenProps<TechTipVideoParams>) => (
  <ContentViewer assetURL={params.url} assetType={params.type} />
);
