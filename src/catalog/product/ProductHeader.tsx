/*
 * Draws the head of the product page: name, model, serial number and sig chart links, with the
 * pictures beside them. Without a serial number a link takes its place, and the parent is left to
 * ask for one. SigCharts decides by login, app and approval between links, a note and nothing at
 * all, and a pressed chart opens in the asset viewer.
 */
import { Pressable, type PressableProps, StyleSheet, View } from 'react-native';
import { getAppName } from '@/core/configuration/config';
import { constants } from '@/core/constants';
import { navigate } from '@/core/navigation/navigate';
import { LiteratureDocsTipsRoutes } from '@/core/navigation/routes';
import { t } from '@/core/texts/i18n';
import { useAuth, useIsApproved } from '@/server/signIn/useAuth';
import { Text } from '@/ui/Text';
import { theme } from '@/ui/theme/theme';
import { decodeName } from '../decodeName';
import { Fact } from '../Fact';
import { getProductImagesUtil } from './getProductImagesUtil';
import { ProductCarousel } from './ProductCarousel';
import type { ProductDetailsResult } from './useGetProductDetails';

type Props = {
  product: ProductDetailsResult;
  /** Empty while none is known that fits the model. */
  serialNumber: string;
  /**
   * Called by the link that stands in for the serial number, so only while serialNumber is empty.
   */
  onEnterSerial: () => void;
};

export function ProductHeader({ product, serialNumber, onEnterSerial }: Props) {
  // Shared by the fact and the link, so the line begins alike in both forms.
  const serialLabel = `${t('product.serial.label')}: `;
  return (
    <View style={styles.header}>
      <View style={styles.lines}>
        <Text size="h2" face="bold" style={styles.name}>
          {decodeName(product.modelName)}
        </Text>
        <Fact label={`${t('product.model.label')}: `} value={product.modelNumber} />
        {serialNumber ? (
          <Fact label={serialLabel} value={serialNumber} />
        ) : (
          <LinkLine
            accessibilityLabel={t('product.a11y.serialNoLabel')}
            accessibilityHint={t('product.a11y.serialNoHint')}
            onPress={onEnterSerial}
          >
            <Text size="h5" face="bold" color="secondaryDark">
              {serialLabel}
              <Text face="medium" style={styles.link}>
                {t('product.serial.enterSerial')}
              </Text>
            </Text>
          </LinkLine>
        )}
        <SigCharts addresses={product.sigChartLinks} />
      </View>
      <ProductCarousel addresses={getProductImagesUtil(product)} />
    </View>
  );
}

/**
 * The viewer is told the file type by the letters and digits that end the address: "charts/A1.PDF"
 * gives "pdf". The pattern also matches nothing, so an address ending in a slash gives an empty
 * text.
 */
const openSigChart = (assetUrl: string) =>
  navigate(LiteratureDocsTipsRoutes.AssetViewerScreen, {
    fileExtension: /[a-z\d]*$/i.exec(assetUrl)?.[0].toLowerCase(),
    assetUrl,
    screenTitle: t('product.sigChart.label'),
    type: constants.ASSET_TYPE.SIGCHART,
  });

/** They are for approved dealers. Guests aren't told of them, and the Zul family has none. */
function SigCharts({ addresses }: { addresses?: string[] }) {
  const { isloggedIn } = useAuth();
  const isApproved = useIsApproved();
  // This has to come before the check of approval, since a guest would otherwise get the note
  // below.
  if (!isloggedIn() || getAppName() === constants.BRANDS.ZUL) return null;
  // Missing addresses bring the note, but an empty list passes on to the links and draws no line.
  if (!isApproved || !addresses) {
    return (
      <Text size="h5" face="bold" color="tertiaryText">
        {t('product.sigChart.notAvailable')}
      </Text>
    );
  }
  return addresses.map((address, line) => (
    <LinkLine
      key={line}
      accessibilityLabel={t('product.a11y.sigChartLabel')}
      accessibilityHint={t('product.a11y.sigChartHint')}
      onPress={() => openSigChart(address)}
    >
      <Text size="h5" face="bold" style={[styles.link, styles.underlined]}>
        {t('product.sigChart.label')}
      </Text>
    </LinkLine>
  ));
}

/**
 * The props are spread last, so a style or role given by the caller would replace the one set
 * here.
 */
const LinkLine = (props: PressableProps) => (
  <Pressable
    accessibilityRole="button"
    style={({ pressed }) => [styles.linkLine, pressed && styles.pressed]}
    {...props}
  />
);

/**
 * A link line is at least 44 high to be easy to hit, which already leaves room around its text.
 * Its margin of -4 takes back the gap of 4 that the column puts after it.
 */
const styles = StyleSheet.create({
  header: { flexDirection: 'row', alignItems: 'flex-start', gap: 4, marginBottom: 8 },
  lines: { flex: 1, gap: 4 },
  name: { marginVertical: 8 },
  linkLine: { justifyContent: 'center', minHeight: 44, marginBottom: -4 },
  link: { color: theme.colors.primaryLight[100] },
  underlined: { textDecorationLine: 'underline' },
  pressed: { opacity: 0.6 },
});
