/** Screens that show one address: a legal document, or a page outside the app. */

import type { ScreenProps } from '@/core/navigation/mainStack';
import type { StandaloneScreensRoutes } from '@/core/navigation/routes';
import { ContentViewer } from '@/ui/viewers/ContentViewer';

export const PolicyDocument = ({ route: { params } }: ScreenProps<typeof StandaloneScreensRoutes.PolicyDocument>) => (
  <ContentViewer assetURL={params.url} assetType={params.type} />
);

export const WebView = ({ route: { params } }: ScreenProps<typeof StandaloneScreensRoutes.WebView>) => (
  <ContentViewer assetURL={params.url} assetType="website" />
);
