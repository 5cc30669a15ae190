/*
 * Shows a product's picture with a button that opens it in a dialog, large and zoomable.
 * ShopPicture reports a failed load through onFail; from then on, or when there is no address, the
 * button and the dialog give way to the describing text. The dialog is open exactly while isZoomed
 * is set.
 */
import { useState } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { t } from '@/core/texts/i18n';
import { IconButton } from '@/ui/buttons/IconButton';
import { Dialog } from '@/ui/dialogs/DialogLayer';
import { dialogRole, noFocusRing } from '@/ui/dialogs/dialogRole';
import { Text } from '@/ui/Text';
import { theme } from '@/ui/theme/theme';
import { ZoomablePicture } from '@/ui/viewers/ZoomablePicture';
import { ShopPicture } from '../ShopPicture';

type Props = { address?: string | null; altText?: string | null; title: string };

/** The product's picture, which opens large. Where there is none, the words that describe it. */
export function ProductPicture({ address, altText, title }: Props) {
  const [isZoomed, setIsZoomed] = useState(false);
  const [hasFailed, setHasFailed] = useState(false);
  // Read through a hook, so the panel is measured again when the window changes, as on turning the
  // phone.
  const { width, height } = useWindowDimensions();
  // Shared by the three ways out: the backdrop, the back action and the close button.
  const close = () => setIsZoomed(false);
  // An empty altText falls back to the title too, which `??` wouldn't do. This name is for the
  // picture and the dialog; the visible text below uses altText itself and doesn't repeat the
  // title.
  const alt = altText || title;

  // The panel keeps 12 free at each side and takes two thirds of the height: a window of 390 by
  // 840 gives 366 by 560.
  return (
    <View>
      <ShopPicture address={address} alt={alt} style={styles.picture} onFail={() => setHasFailed(true)} />
      {address && !hasFailed ? (
        <>
          <IconButton
            icon="Zoom"
            label={t('shopMarlo.a11y.zoom')}
            style={styles.zoom}
            onPress={() => setIsZoomed(true)}
          />
          <Dialog isVisible={isZoomed} onBackdropPress={close} onBack={close}>
            <View {...dialogRole} aria-label={alt} style={[styles.panel, { width: width - 24, height: height / 1.5 }]}>
              <ZoomablePicture address={address} style={styles.large} />
              <IconButton
                icon="Close"
                size={15}
                color={theme.colors.darkGrey}
                label={t('shopMarlo.a11y.closeZoom')}
                style={styles.close}
                onPress={close}
              />
            </View>
          </Dialog>
        </>
      ) : (
        <Text size="p" color="secondaryDark" align="center">
          {altText}
        </Text>
      )}
    </View>
  );
}

const { white } = theme.colors;

const styles = StyleSheet.create({
  picture: { width: '100%', height: 106 },
  zoom: { position: 'absolute', right: -8, bottom: 0 },
  panel: {
    ...noFocusRing,
    alignSelf: 'center',
    overflow: 'hidden',
    borderRadius: theme.borderRadius,
    backgroundColor: white,
  },
  large: { height: '100%' },
  close: { position: 'absolute', top: 4, right: 4, backgroundColor: white },
});
