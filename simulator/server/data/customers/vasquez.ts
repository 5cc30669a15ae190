/*
 * Builds one customer's home out of four systems that have the same model of wall control but
 * different units and settings. The unit constants are paired up in each call of `flat`, which
 * lays the flat's own values over `usual` and derives its identifiers from its number. `home` then
 * joins the four systems with the owner, the dealer and the address.
 */
import { home, indoor, outdoor, type System, usual, wallControl } from './home.ts';

/**
 * Both halves are pairs of strings, so the compiler won't notice an outdoor unit in the indoor
 * place.
 */
type Units = [indoor: [kind: string, model: string], outdoor: [kind: string, model: string]];

/**
 * `number` must be a single digit that no other flat has: 2 gives 'sys-0312' and the wall control
 * '1124T03102', by which `findEquipment` tells the flats apart. The spread is shallow, so the
 * flats share the `zones`, `faults` and `allows` of `usual`; replace these for one flat, don't
 * change them in place.
 */
const flat = (number: number, systemName: string, [inside, outside]: Units, settings: System['settings']): System => ({
  ...usual,
  systemId: `sys-031${number}`,
  systemName,
  kind: 'VELMORA_ELT',
  settings,
  hasNoSchedule: number === 4,
  products: [
    wallControl('Velmora Smart Thermostat', 'VT-ELT100', `1124T0310${number}`, '1.9.2'),
    indoor(...inside, `1124A3100${number}`, false),
    outdoor(...outside, `1124E3100${number}`, false),
  ],
});

const fanCoil: Units[0] = ['fancoil', 'QVB4036L'];
const furnace: Units[0] = ['furnace2stg', '74JQW6B080-14N3B'];
const airConditioner: Units[1] = ['ac1stgkiruna', '83V224A003'];
/**
 * `testableDevices` reads the kind: 'hp' at its start offers heat pump tests, and '1stg' gives
 * them one stage.
 */
const heatPump: Units[1] = ['hp1stg', '94KJ36A003'];

/** A landlord's four flats, with an entry-level thermostat each and other equipment behind every one. */
export const vasquez = home(
  'hm-0310',
  '104233',
  ['Inés', 'Vasquez'],
  ['412 Orchard Court', 'Westerville', 'OH', '43081'],
  [
    flat(1, 'Flat 1', [furnace, airConditioner], {
      systemType: 'standard',
      subsystemType: '1 Heat 1 Cool',
      accessoryOutput: 'humidifier',
      fanType: 'gas',
      userModeSelection: 'auto',
      heatToSetPoint: '67',
      coolToSetPoint: '74',
      deadband: '4',
      fanPurgeHeat: '0',
      rhHumidificationSetpoint: '42',
    }),
    flat(2, 'Flat 2', [fanCoil, heatPump], {
      systemType: 'heatpump',
      subsystemType: '2 Stage w/Aux',
      accessoryOutput: 'dehumidifier',
      heatDeltaStage1: '2',
      heatDeltaStage2: '3',
      heatDeltaAuxStage1: '5',
      coolDeltaStage2: '4',
      heatingCycles: '3.5',
      compressorOutdoorMinTemp: '12',
      auxHeatLockoutEnableDisable: 'true',
      rhDehumidificationSetpoint: '48',
    }),
    flat(3, 'Flat 3', [furnace, heatPump], {
      tempUnitFormat: 'C',
      systemType: 'dual_fuel',
      subsystemType: '1 Stage HP 1 Heat',
      accessoryOutput: 'ventilation',
      heatToSetPoint: '20.5',
      coolToSetPoint: '24',
      maxHeatSetpoint: '26.5',
      minCoolSetpoint: '19',
      deadband: '2',
      coolDeltaStage1: '1',
      heatDeltaStage1: '1',
      heatDeltaAuxStage1: '2.5',
      compressorOutdoorMinTemp: '-4',
      auxHeatLockoutTemp: '8.5',
      overcoolSetpoint: '1',
      ventilationMaxIOTempDelta: '11',
    }),
    flat(4, 'Flat 4', [fanCoil, airConditioner], {
      systemType: 'standard',
      subsystemType: '0 Heat 1 Cool',
      accessoryOutput: 'none',
      userModeSelection: 'cool',
      coolToSetPoint: '77',
      minCoolSetpoint: '68',
      coolingCycles: '2.5',
      fanPurgeCool: '45',
    }),
  ],
  'Orchard Court Flats',
);
