import { useIsFocused } from '@react-navigation/native';
import { useRef } from 'react';
import { config } from '@/core/configuration/config';
import { openAddress } from '@/platform/outsideLinks';
import type { PageRequest } from '@/platform/pageView/types';
import { Page } from '@/ui/layout/Page';
import { AssetViewer } from '@/ui/viewers/AssetViewer';

const terms = config.LEGAL_DOCUMENTS.termsOfUse;

const isForeign = (address: string) => !address.includes(terms) && !address.startsWith('about:');

/** The terms of use. The view stays with them: what else a link leads to opens in the phone's browser. */
export function TermsAndConditions() {
  const isFocused = useIsFocused();
  const shown = useRef(terms);

  const open = (address: string) => void openAddress(address).catch(() => {});

  const mayLoad = ({ url, isTopFrame = true }: PageRequest) => {
    if (!isTopFrame || !isForeign(url)) return true;
    open(url);
    return false;
  };

  /** A form or a script can lead away without asking. The page tells each change when it begins and when it ends. */
  const follow = ({ url }: PageRequest) => {
    if (url !== shown.current && isForeign(url)) open(url);
    shown.current = url;
  };

  return (
    <Page layout="bare">
      {isFocused && (
        <AssetViewer
          assetURL={terms}
          assetType="website"
          onShouldStartLoadWithRequest={mayLoad}
          onNavigationStateChange={follow}
        />
      )}
    </Page>
  );
}
