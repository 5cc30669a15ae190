/** Screens that show one address: a legal document, or a page outside the app. */
import type { ScreenProps } from '@/core/navigation/mainStack';
import { ContentViewer } from '@/ui/viewers/ContentViewer';

export type PolicyDocumentParams = { url: string; type: string };

export const PolicyDocument = ({ route: { params } }: ScreenProps<PolicyDocumentParams>) => (
  <ContentViewer assetURL={params.url} assetType={params.type} />
);

export const WebView = ({ route: { params } }: ScreenProps<{ url: string }>) => (
  <ContentViewer assetURL={params.url} assetType="website" />
);
