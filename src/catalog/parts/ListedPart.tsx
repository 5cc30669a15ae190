/*
 * Prepares one part of a model's list for PartItem: its title, its facts, its job entry and the
 * tiles that depend on the part, the brand and the login. Opening the row asks the parent for
 * stock through askStock, and the answer comes back as the stock prop, which brings the
 * availability tile to life.
 */
import { memo, useCallback } from 'react';
import { getAppName } from '@/core/configuration/config';
import { constants } from '@/core/constants';
import type { BranchStock } from '@/core/data/branchStock';
import { navigate } from '@/core/navigation/navigate';
import { CatalogRoutes, type Destination, type RouteParams, StandaloneScreensRoutes } from '@/core/navigation/routes';
import { t } from '@/core/texts/i18n';
import type { PartRecord } from '@/server/rest/modelApi';
import { useAuth } from '@/server/signIn/useAuth';
import type { TileAction } from '../CaptionedTiles';
import { PartItem } from './PartItem';

type Props = {
  part: PartRecord;
  unit: RouteParams[typeof CatalogRoutes.Parts];
  stock?: BranchStock[];
  askStock: (partNumber: string) => void;
  showNotes: (notes: string) => void;
};

/**
 * Gives a tile its press handler, or undefined when there is nothing to open. Any truthy value
 * counts as there, including an empty array.
 */
const openIf = (isThere: unknown, ...destination: Destination) =>
  isThere ? () => navigate(...destination) : undefined;

/** A part in the list of a model. The Zul family shows notes where the others show a dealer the stock. */
export const ListedPart = memo(function ListedPart({ part, unit, stock, askStock, showNotes }: Props) {
  const { partNumber = '', itemNumber, serviceDescription: name, sbomGeneralNotes: notes } = part;
  const { modelNumber, productName } = unit;
  // A part may have several drawing links; the first is the one that opens.
  const drawURL = part.drawingLink?.[0];
  const isZul = getAppName() === constants.BRANDS.ZUL;
  const showsStock = useAuth().isloggedIn() && !isZul;

  // Closing the row asks for nothing, nor does opening a part without a number.
  const askWhenOpen = useCallback(
    (isOpen: boolean) => isOpen && showsStock && partNumber && askStock(partNumber),
    [showsStock, askStock, partNumber],
  );

  // These two tiles are in the list for every part, with or without a handler. Supersession needs
  // both a part history and a part number.
  const tiles: TileAction[] = [
    {
      caption: t('parts.partItem.supersession'),
      icon: 'Supersession',
      onPress: openIf(part.isPartHistory && partNumber, StandaloneScreensRoutes.Supersession, {
        partNumber,
        modelNumber,
        productName,
        partDesc: name,
      }),
    },
    {
      caption: t('parts.partItem.drawing'),
      icon: 'Drawing',
      onPress: openIf(drawURL, CatalogRoutes.Drawing, { ...unit, itemNumber, partNumber, drawURL }),
    },
  ];
  if (showsStock) {
    // The screen takes the part's description under the name productName. As long as stock is
    // undefined the tile has no handler, whereas an empty list opens the screen without branches.
    const params = { productName: name, itemNo: itemNumber, partNo: partNumber, partsList: stock };
    const onPress = openIf(stock, CatalogRoutes.PartsAvailability, params);
    tiles.push({ caption: t('parts.partItem.availability'), icon: 'Availability', onPress });
  }
  if (isZul) {
    tiles.push({
      caption: t('parts.partItem.notes'),
      icon: 'Notes',
      onPress: notes ? () => showNotes(notes) : undefined,
    });
  }

  return (
    <PartItem
      title={name || partNumber}
      facts={[
        { label: t('parts.partItem.item'), value: itemNumber },
        { label: t('parts.partItem.part'), value: partNumber && `# ${partNumber}` },
      ]}
      jobItem={{ name, itemNumber, partNumber, modelNumber, productName }}
      moreTiles={tiles}
      onExpanded={askWhenOpen}
    />
  );
});
