/** The maker's two web sites that are shown inside the app. */
import { config } from '@/core/configuration/config';
import { ContentViewer } from '@/ui/viewers/ContentViewer';

export const OverviewScreen = () => <ContentViewer assetURL={config.XREF_PARTS_URL ?? ''} assetType="website" />;

export const ProductRegistrationScreen = () => (
  <ContentViewer assetURL={config.API_ENDPOINTS.PRODUCT_REGISTRATION} assetType="website" />
);
