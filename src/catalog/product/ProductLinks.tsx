/*
 * Works out the list of links for a product on each render and carries out what they do. Some go
 * straight to another screen, the warranty link is left to the parent, and troubleshooting goes
 * through a dialog first. A link that doesn't apply is left out by isShown, while one that can't
 * be used yet stays in the list without a handler.
 */
import { useState } from 'react';
import { logEventData } from '@/core/analytics/events';
import { LoginModal } from '@/core/navigation/LoginModal';
import { navigate } from '@/core/navigation/navigate';
import {
  CatalogRoutes,
  LiteratureDocsTipsRoutes,
  OrbisRoutes,
  StandaloneScreensRoutes,
} from '@/core/navigation/routes';
import { t } from '@/core/texts/i18n';
import { selectProperty } from '@/server/connectedSystems/findProperties';
import type { LiteratureSearchParams } from '@/server/rest/documentsApi';
import { useIsApproved } from '@/server/signIn/useAuth';
import { ModalType, StatusModal } from '@/ui/dialogs/StatusModal';
import { Icon, type IconName } from '@/ui/Icon';
import { ListItem } from '@/ui/layout/ListItem';
import { theme } from '@/ui/theme/theme';
import { decodeName } from '../decodeName';
import { decisionTreeOf } from './decisionTree';
import type { ProductDetailsResult } from './useGetProductDetails';
import type { useGetProductLiterature } from './useGetProductLiterature';
import type { Customer } from './useGetPropertyBySerialNumber';

type Props = {
  product: ProductDetailsResult;
  literature: ReturnType<typeof useGetProductLiterature>;
  customer?: Customer;
  serialNumber: string;
  isScanned?: boolean;
  onWarranty: () => void;
};

/** Without `onPress` it is dimmed. */
type Link = { title: string; icon: IconName; isShown?: boolean; isStressed?: boolean; onPress?: () => void };

/**
 * Runs while the list is being built, and returns the handler instead of navigating. Without a
 * search it returns undefined, which dims the link.
 */
const openLiterature = (search?: LiteratureSearchParams) =>
  search && (() => navigate(LiteratureDocsTipsRoutes.Literature, search));

export function ProductLinks({ product, literature, customer, serialNumber, isScanned, onWarranty }: Props) {
  const isApproved = useIsApproved();
  // One state for both dialogs, so they can't be open together. Undefined means that neither is.
  const [dialog, setDialog] = useState<'login' | 'warning'>();
  const closeDialog = () => setDialog(undefined);
  const { modelNumber = '', parts, relatedProducts } = product;
  const productName = decodeName(product.modelName);
  const tree = decisionTreeOf(modelNumber);

  function openCustomer({ home, systemId }: Customer) {
    logEventData(t('product.links.viewCustomerSytemOnline'), {
      serial_no: serialNumber,
      model_no: modelNumber,
      barcode_used: isScanned,
    });
    // The route gets no params, so this selection is what tells which customer is meant, and it is
    // made before the move.
    selectProperty(home, systemId);
    navigate(OrbisRoutes.CustomerDetails);
  }

  function openParts() {
    // After a failure nobody knows whether there are parts: their list asks again.
    const hasList = parts.currentData?.partPackages !== undefined;
    // An empty partPackages still counts as a list; only a missing one leads to the related
    // products. The link has no handler while the parts are being fetched, so an answer still on
    // its way isn't taken for a missing list.
    if (!hasList && !parts.isError) return navigate(CatalogRoutes.RelatedProducts, { relatedProducts });
    // The parts are asked for by discreetNo where the product has one, and by the model number
    // otherwise.
    navigate(CatalogRoutes.Parts, { modelNumber: product.discreetNo ?? modelNumber, productName, serialNumber });
  }

  // The dialog is closed first because this screen stays mounted under the next one, and would
  // show it again on the way back.
  function openTree() {
    closeDialog();
    if (tree) navigate(StandaloneScreensRoutes.WebView, { url: tree });
  }

  // The order here is the order on the screen. The title also serves as the key, so no two links
  // may share one.
  const links: Link[] = [
    {
      title: t('product.links.viewCustomerSytemOnline'),
      icon: 'CustomerSearch',
      isShown: customer !== undefined,
      isStressed: true,
      onPress: customer && (() => openCustomer(customer)),
    },
    {
      title: t('product.links.interactiveTroubleShooting'),
      icon: 'Troubleshooting',
      isShown: Boolean(tree),
      isStressed: true,
      // Nobody gets to the tree directly: approved users have to accept a notice, whose button
      // calls openTree, and others are asked to log in.
      onPress: () => setDialog(isApproved ? 'warning' : 'login'),
    },
    { title: t('product.links.viewParts'), icon: 'hammer-wrench', onPress: parts.isFetching ? undefined : openParts },
    {
      title: t('product.links.installationLiterature'),
      icon: 'download',
      onPress: openLiterature(literature.installation),
    },
    {
      title: t('product.links.diagnosticLiterature'),
      icon: 'information',
      onPress: openLiterature(literature.diagnostic),
    },
    { title: t('product.links.allLiterature'), icon: 'book-open', onPress: openLiterature(literature.all) },
    { title: t('product.links.warrantyInformation'), icon: 'check-decagram', onPress: onWarranty },
    {
      title: t('product.links.productData'),
      icon: 'text',
      // This link works even before the urn is known, since ProductDataScreen then looks the
      // product up by its model number.
      onPress: () =>
        navigate(CatalogRoutes.ProductData, {
          modelNumber,
          productURN: product.urn,
          brand: product.brand,
          productName,
        }),
    },
  ];

  // isShown counts as true when it is left out, so only links that may be absent have to state it.
  return (
    <>
      {links.map(
        ({ title, icon, isShown = true, isStressed, onPress }) =>
          isShown && (
            <ListItem
              key={title}
              title={title}
              icon={isStressed ? <Icon name={icon} color={theme.colors.primaryExtraDark} /> : icon}
              disabled={!onPress}
              onPress={onPress}
            />
          ),
      )}
      <StatusModal
        isVisible={dialog === 'warning'}
        modalType={ModalType.installerSetting}
        title={t('interactiveTroubleshoot.troubleshooting')}
        message={t('interactiveTroubleshoot.toolDescription')}
        actions={{
          primary: { label: t('interactiveTroubleshoot.accept'), action: openTree },
          secondary: { label: t('interactiveTroubleshoot.cancel'), action: closeDialog },
        }}
      />
      <LoginModal isVisible={dialog === 'login'} onClose={closeDialog} />
    </>
  );
}
