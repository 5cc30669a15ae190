/*
 * Turns the access state of useShownAddress into what the page shows: a loading page while asking,
 * a note with a retry after a failure, the document once open, and the login dialog for somebody
 * signed out. The address that is shown can differ from the one in the route, and the buttons in
 * the bar work with the latter in every state.
 */
import { StyleSheet, View } from 'react-native';
import { constants } from '@/core/constants';
import { LoginModal } from '@/core/navigation/LoginModal';
import type { ScreenProps } from '@/core/navigation/mainStack';
import type { LiteratureDocsTipsRoutes } from '@/core/navigation/routes';
import { useAppDispatch } from '@/core/store/hooks';
import { toggleMyJobsModal } from '@/core/store/jobsSlice';
import { t } from '@/core/texts/i18n';
import { openAddress } from '@/platform/outsideLinks';
import { Button, ButtonType, SizeProps } from '@/ui/buttons/Button';
import { FailureNote } from '@/ui/layout/FailureNote';
import { Page } from '@/ui/layout/Page';
import { theme } from '@/ui/theme/theme';
import { AssetViewer } from '@/ui/viewers/AssetViewer';
import { useShownAddress } from './literature/useShownAddress';

/** Shows one document, which can be mailed or kept in a job. Both get its own address, never the one with the token. */
export function DocumentViewer({ navigation, route }: ScreenProps<typeof LiteratureDocsTipsRoutes.AssetViewerScreen>) {
  const { assetUrl, fileExtension, screenTitle, type } = route.params;
  const dispatch = useAppDispatch();
  // Calling ask starts the request for an address again. The failure note uses it, and so does the
  // viewer of a changed address, because the token in it may no longer do when the user tries
  // again.
  const { access, ask } = useShownAddress(type, assetUrl);

  // The body of the mail is encoded, as a "&" in the address would otherwise end it: "a?b=1&c=2"
  // goes out as "a%3Fb%3D1%26c%3D2". An unchanged address is shown by the route's extension. A
  // changed one goes in as a web page, even where the route says 'pdf'. Closing the login dialog
  // leaves the screen, since a signed-out user has neither document nor note behind it.
  return (
    <Page
      ground="grey"
      layout="bare"
      isLoading={access.state === 'asking'}
      top={
        <View style={styles.bar}>
          <Button
            label={t('literature.assetViewerScreen.email')}
            type={ButtonType.secondary}
            size={SizeProps.small}
            onPress={() => void openAddress(`mailto:?body=${encodeURIComponent(assetUrl)}`).catch(() => {})}
          />
          <Button
            label={t('literature.assetViewerScreen.addToJob')}
            size={SizeProps.small}
            onPress={() =>
              dispatch(toggleMyJobsModal({ title: screenTitle, assetUrl, assetType: fileExtension, type }))
            }
            testID="addToJob"
          />
        </View>
      }
    >
      {access.state === 'failed' && <FailureNote onRetry={ask} />}
      {access.state === 'open' && (
        <View style={styles.document}>
          {access.address === assetUrl ? (
            <AssetViewer assetURL={assetUrl} assetType={fileExtension} />
          ) : (
            <AssetViewer assetURL={access.address} assetType={constants.LITERATURE.FILE_EXTENSION.WEB} onRetry={ask} />
          )}
        </View>
      )}
      <LoginModal isVisible={access.state === 'signedOut'} onClose={() => navigation.goBack()} />
    </Page>
  );
}

/**
 * What follows the spread wins over cardStyle, so the bar gets square corners. Its zIndex keeps it
 * above the document.
 */
const styles = StyleSheet.create({
  bar: {
    ...theme.cardStyle,
    borderRadius: 0,
    zIndex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    height: 56,
    paddingHorizontal: 16,
  },
  document: { flex: 1, marginHorizontal: 8 },
});
