/*
 * Supplies the catalog and warranty screens with the params they would otherwise get from the
 * screen before. Most scenes need no steps, since the params alone decide what is shown.
 */
import type { Scene, Scenes } from '../../tools/scenes.ts';

/**
 * `product` and `warranty` are built from this unit, so a change here reaches the parts, drawing
 * and warranty scenes too.
 */
const unit = { modelNumber: '73QZK-A040-10L1A', serialNumber: '4023A71862' };
const product = { ...unit, productName: 'Solvane® 96 Gas Furnace' };
const warranty: Scene = { params: unit };

/**
 * Leaving out the quantity gives undefined, which isn't the same as 0. The four branches below
 * cover several left, one left, none left and not known.
 */
const branch = (
  name: string,
  branch_number: string,
  addressLine1: string,
  city: string,
  available_quantity?: number,
) => ({
  branch: name,
  branch_number,
  address: { addressLine1, city, regionCode: 'OH', postalCode: '43215' },
  available_quantity,
});

export const scenes: Scenes = {
  Product: { params: { serialNumber: unit.serialNumber } },
  'Product Data': { params: { ...product, productURN: '73QZK', brand: 'Velmora' } },
  'Product Registration': {},
  Parts: {
    params: product,
    // Opens the list itself, with the same product as in `params`, because the tap needs the part
    // on screen.
    prepare: async (phone) => {
      await phone.goTo('Parts', product);
      await phone.tap('CONTROL BOARD');
    },
  },
  Supersession: { params: { ...product, partNumber: '1184-201', partDesc: 'CONTROL BOARD' } },
  PartsAvailability: {
    params: {
      productName: 'INDUCER MOTOR ASSEMBLY',
      itemNo: '5',
      partNo: '1184-118',
      partsList: [
        branch('Northline Supply Downtown', '301', '180 Foundry Street', 'Columbus', 7),
        branch('Tri-County HVAC Parts', '303', '12 Depot Road', 'Delaware', 1),
        branch('Harbor Comfort Wholesale', '304', '950 Summit Avenue', 'Newark', 0),
        branch('Buckeye Furnace Supply', '305', '63 Canal Street', 'Zanesville'),
      ],
    },
  },
  Drawing: {
    // A function, because the drawing lies on the simulated server, whose address is known only
    // once it has started.
    params: (address) => ({
      ...product,
      itemNumber: '1',
      partNumber: '1184-201',
      drawURL: `${address}/documents/drawing.pdf`,
    }),
  },
  'Related Products': { params: { relatedProducts: [{ salesPackageId: 'KZ139-W' }, { salesPackageId: 'KZ139-B' }] } },
  'Parts Cross Reference': {},
  'Product Category': {},
  'Product SubCategory': {
    params: {
      heading: 'Split Systems',
      category: 'split-systems',
      subCategory: [
        { urn: 'air-conditioners', name: 'Air Conditioners' },
        { urn: 'heat-pumps', name: 'Heat Pumps' },
      ],
    },
  },
  'Product Model Family': { params: { heading: 'Furnaces', subCategory: 'furnaces', stepCount: 2 } },
  'Product Model': { params: { heading: 'Solvane® 96 Gas Furnace', product: '73QZK', stepCount: 2 } },
  'Entitlement Overview': warranty,
  'Warranty Details': warranty,
  'Service Contract': warranty,
  'Service History': warranty,
};
