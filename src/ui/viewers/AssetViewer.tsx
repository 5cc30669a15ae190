import { type ReactNode, useEffect, useLayoutEffect, useRef, useState } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { openAddress } from '@/platform/outsideLinks';
import { PageView } from '@/platform/pageView';
import type { PageViewProps } from '@/platform/pageView/types';
import { PdfView } from '@/platform/pdfView';
import { FailureNote } from '../layout/FailureNote';
import { theme } from '../theme/theme';
import { wayTo } from './addresses';
import { assetKind } from './assetKinds';
import { DocumentByAnswer } from './DocumentByAnswer';
import { HandedOver } from './HandedOver';
import { ZoomablePicture } from './ZoomablePicture';

type Props = {
  assetURL: string;
  /** A file extension, or the back end's name for a kind of document. */
  assetType?: string | null;
  /** For pages: asked about addresses that the view would load. */
  onShouldStartLoadWithRequest?: PageViewProps['onShouldStartLoadWithRequest'];
  /** Told of another try, for an address that may have run out meanwhile. */
  onRetry?: () => void;
} & Pick<PageViewProps, 'onNavigationStateChange'>;

/** Shows a document, picture or page inside a screen, in the way that suits its type. */
export function AssetViewer({
  assetURL,
  assetType,
  onShouldStartLoadWithRequest,
  onNavigationStateChange,
  onRetry,
}: Props) {
  const kind = assetKind(assetType).shownAs;
  const isLoaded = kind === 'page' || kind === 'byAnswer';
  const shownAs = isLoaded && wayTo(assetURL) !== 'load' ? 'outside' : kind;

  const leadOutside = (address: string) => {
    if (wayTo(address) !== 'nowhere') openAddress(address).catch(() => {}); // No app for it: the tap does nothing.
  };
  const mayLoad = (request: { url: string }) => {
    const way = wayTo(request.url);
    if (way === 'outside') leadOutside(request.url);
    return way === 'load' && (onShouldStartLoadWithRequest?.(request) ?? true);
  };

  const questions = { onShouldStartLoadWithRequest: mayLoad, onNavigationStateChange };

  return (
    <Loading key={`${shownAs} ${assetURL}`} onRetry={onRetry}>
      {(progress) => {
        switch (shownAs) {
          case 'picture':
            return <ZoomablePicture address={assetURL} {...progress} />;
          case 'pdf':
            return <PdfView address={assetURL} onPressLink={leadOutside} {...progress} />;
          case 'outside':
            return <Outside address={assetURL} {...progress} />;
          case 'page':
            return <PageView address={assetURL} {...questions} {...progress} />;
          case 'byAnswer':
            return <DocumentByAnswer address={assetURL} onPressLink={leadOutside} {...questions} {...progress} />;
        }
      }}
    </Loading>
  );
}

type Progress = Pick<PageViewProps, 'onProgress' | 'onLoad' | 'onFail'>;

/** Nothing has arrived for this long: it won't come any more. */
const patience = 30_000;

/** Covers what it holds with a spinner until that has loaded, and offers another try when it can't be. */
function Loading({ children, onRetry }: { children: (progress: Progress) => ReactNode } & Pick<Props, 'onRetry'>) {
  const [state, setState] = useState<'loading' | 'shown' | 'failed'>('loading');
  const silence = useRef<ReturnType<typeof setTimeout>>(undefined);

  const end = (outcome: 'shown' | 'failed') => {
    clearTimeout(silence.current);
    // A missing page still reports that its error text has loaded.
    setState((before) => (before === 'failed' ? before : outcome));
  };
  const wait = () => {
    clearTimeout(silence.current);
    silence.current = setTimeout(() => end('failed'), patience);
  };
  // biome-ignore lint/correctness/useExhaustiveDependencies: waits anew only when loading begins anew
  useEffect(() => {
    if (state === 'loading') wait();
    return () => clearTimeout(silence.current);
  }, [state]);

  if (state === 'failed') {
    return (
      <View style={[styles.area, styles.centred]}>
        <FailureNote
          onRetry={() => {
            setState('loading');
            onRetry?.();
          }}
        />
      </View>
    );
  }
  return (
    <View style={styles.area}>
      {children({
        onProgress: () => state === 'loading' && wait(),
        onLoad: () => end('shown'),
        onFail: () => end('failed'),
      })}
      {state === 'loading' && (
        <View style={[styles.cover, styles.centred]} testID="spinner">
          <ActivityIndicator size="large" color={theme.colors.primary} />
        </View>
      )}
    </View>
  );
}

/** Software and archives: the phone opens them in the app that it has for them. */
function Outside({ address, onLoad, onFail }: { address: string } & Progress) {
  // biome-ignore lint/correctness/useExhaustiveDependencies: handed over once, not at each redraw
  useLayoutEffect(() => {
    onLoad();
    if (wayTo(address) === 'nowhere') onFail();
    else openAddress(address).catch(onFail);
  }, []);
  return <HandedOver open={() => openAddress(address)} />;
}

const styles = StyleSheet.create({
  area: { flex: 1 },
  centred: { alignItems: 'center', justifyContent: 'center' },
  cover: { ...StyleSheet.absoluteFill, backgroundColor: theme.colors.white },
});
