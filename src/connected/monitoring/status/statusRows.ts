/** What the status screen shows of each kind of product, in its order. */
import { constants } from '@/core/constants';
import texts from '@/core/texts/en.json';

/**
 * One line of the status table and the rules for its text. `describeStatus` applies them in a
 * fixed order: a missing value is dealt with first, the words for on and off pass unchanged, then
 * come the range and the dependence on sensors. Only what is left goes through `write` or is cut
 * to a whole number with its unit.
 */
export type StatusRow = {
  /** The field of the status record. */
  key: string;
  /**
   * The screen uses the label, once capitalised, as the React key of its line, so no two rows of
   * one list may share it.
   */
  label: string;
  /**
   * It also follows the dashes of a hidden reading, as in "--°F". A row with `plausible` or
   * `followsSensors` therefore needs one, or its text would end in "undefined".
   */
  unit?: string;
  /** Beyond these readings the sensor is taken for broken. `hidesLimits`: a reading right at a limit isn't shown either. */
  plausible?: { min: number; max: number; hidesLimits?: boolean };
  /** It is worked out from the sensors, and wrong when one of them is. */
  followsSensors?: boolean;
  /** In place of the whole number that a value begins with. */
  write?: (value: string) => string;
};

/**
 * The refrigerant label of `iduStatus` serves the indoor list and both co-branded ones, so a new
 * wording there changes three lists.
 */
const { iduStatus, iduStatusEcobee, oduStatus, oduStatusEcobee, wallStatus } = texts.productStatus;
const { OUT_OF_RANGE, STATUS_UNIT } = constants;

/**
 * Pieces to spread into rows, so that readings of a kind share one unit. The unit is put after a
 * word as well as after a number, so it suits only fields that hold readings.
 */
const temperature = { unit: STATUS_UNIT.TEMP };
const speed = { unit: STATUS_UNIT.BLOWER };
const pressure = { unit: STATUS_UNIT.PRESSURE };
/**
 * A difference has no range of its own. It turns to dashes when any row of its list is out of
 * range: with return air at 230.14, a Delta T of 3 is hidden too.
 */
const difference = { ...temperature, followsSensors: true };
/**
 * The limits themselves still count as plausible. A reading of 230.13 is shown as 230, while
 * 230.14 is hidden and raises the banner.
 */
const indoorSensor = {
  ...temperature,
  plausible: { min: Number(OUT_OF_RANGE.IDU_MIN), max: Number(OUT_OF_RANGE.IDU_MAX) },
};
/**
 * A reading equal to a limit gives way to dashes but raises no banner: -48.50 is hidden quietly,
 * while -48.51 also counts as a broken sensor.
 */
const outdoorSensor = {
  ...temperature,
  plausible: { min: Number(OUT_OF_RANGE.ODU_MIN), max: Number(OUT_OF_RANGE.ODU_MAX), hidesLimits: true },
};
/**
 * For values that a cut to a whole number would spoil: "0.5" would become 0, "410A" would become
 * 410, and the zip code "02134" would lose its leading zero.
 */
const asReceived = { write: (value: string) => value };
/**
 * Anything but the exact text "False" counts as locked, so letter case matters. A missing value
 * doesn't get here, as its row is dropped first.
 */
const lock = { write: (value: string) => (value === 'False' ? wallStatus.unlocked : wallStatus.locked) };
/**
 * The value is itself a unit, not a reading, so the sign goes before it and no number is looked
 * for.
 */
const degrees = { write: (unit: string) => `${texts.nfc.unitHistory.degreeSymbol}${unit}` };

/**
 * No row here has a range, so this list never raises the banner. Fields without a row are ignored:
 * a `returnAirTemp` of 300 in the record changes nothing.
 */
const IduStatusConstants: StatusRow[] = [
  { key: 'blowerRPM', label: iduStatus.blowerRPM, ...speed },
  { key: 'furnaceLockoutActive', label: iduStatus.furnaceLockoutActive },
  { key: 'indoorAirflow', label: iduStatus.indoorAirflow },
  { key: 'inducerRPM', label: iduStatus.inducerRPM },
  { key: 'leavingAirTemp', label: iduStatus.leavingAirTemp },
  { key: 'operationStatus', label: iduStatus.operationStatus },
  { key: 'staticPressure', label: iduStatus.staticPressure, ...asReceived },
  { key: 'refrigerantType', label: iduStatus.refrigerantType, ...asReceived },
  { key: 'dissipationStatus', label: iduStatus.dissipationStatus },
];

/**
 * Either air temperature out of range hides Delta T as well. This works because all three stand in
 * one list, and the search for a broken sensor covers just the list in use.
 */
const IduStatusConstantsForEcobee: StatusRow[] = [
  { key: 'returnAirTemp', label: iduStatusEcobee.returnAirTemperature, ...indoorSensor },
  { key: 'supplyAirTemp', label: iduStatusEcobee.supplyAirTemperature, ...indoorSensor },
  { key: 'deltaT', label: iduStatusEcobee.deltaT, ...difference },
  { key: 'blowerRPM', label: iduStatusEcobee.blowerRPM, ...speed },
  { key: 'refrigerantType', label: iduStatus.refrigerantType, ...asReceived },
  { key: 'dissipationStatus', label: iduStatus.dissipationStatus },
];

/**
 * The outdoor, suction and liquid line temperatures have ranges, and any of them can raise the
 * banner. No row follows the sensors, though, so the suction superheat keeps its value when the
 * suction temperature is hidden.
 */
const OduStatusConstants: StatusRow[] = [
  { key: 'DCBusVoltage', label: oduStatus.DCBusVoltage },
  { key: 'IPMTemp', label: oduStatus.IPMTemp },
  { key: 'PFCMTemp', label: oduStatus.PFCMTemp, ...temperature },
  { key: 'blowerRPM', label: oduStatus.blowerRPM, ...speed },
  { key: 'compressorRPM', label: oduStatus.compressorRPM },
  { key: 'curtailmentActive', label: oduStatus.curtailmentActive },
  { key: 'dischargeSuperheat', label: oduStatus.dischargeSuperheat },
  { key: 'dischargePressure', label: oduStatus.dischargePressure },
  { key: 'dischargeTemp', label: oduStatus.dischargeTemp, ...temperature },
  { key: 'enteringRefrigerantTemp', label: oduStatus.enteringRefrigerantTemp, ...temperature },
  { key: 'exvPosition', label: oduStatus.exvPosition },
  { key: 'indoorAirflowCFM', label: oduStatus.indoorAirflowCFM },
  { key: 'leavingAirTemp', label: oduStatus.leavingAirTemp },
  { key: 'lineVoltage', label: oduStatus.lineVoltage },
  { key: 'lockoutActive', label: oduStatus.lockoutActive },
  { key: 'lockoutTimer', label: oduStatus.lockoutTimer },
  { key: 'lowAmbientCooling', label: oduStatus.lowAmbientCooling },
  { key: 'maxAvailableCoolingStage', label: oduStatus.maxAvailableCoolingStage },
  { key: 'maxAvailableHeatingStage', label: oduStatus.maxAvailableHeatingStage },
  { key: 'maxOperatingCoolingStage', label: oduStatus.maxOperatingCoolingStage },
  { key: 'minAvailableCoolingStage', label: oduStatus.minAvailableCoolingStage },
  { key: 'maxOperatingHeatingStage', label: oduStatus.maxOperatingHeatingStage },
  { key: 'minAvailableHeatingStage', label: oduStatus.minAvailableHeatingStage },
  { key: 'minOperatingCoolingStage', label: oduStatus.minOperatingCoolingStage },
  { key: 'minOperatingHeatingStage', label: oduStatus.minOperatingHeatingStage },
  { key: 'mode', label: oduStatus.mode },
  { key: 'outdoorCoilTemp', label: oduStatus.outdoorCoilTemp },
  { key: 'outdoorFanRPM', label: oduStatus.outdoorFanRPM },
  { key: 'outdoorTemp', label: oduStatus.outdoorTemp, ...outdoorSensor },
  { key: 'spareSensorStatus', label: oduStatus.spareSensorStatus },
  { key: 'spareSensorValue', label: oduStatus.spareSensorValue },
  { key: 'staticPressure', label: oduStatus.staticPressure, ...asReceived },
  { key: 'status', label: oduStatus.status },
  { key: 'suctionPressure', label: oduStatus.suctionPressure, ...pressure },
  { key: 'suctionSuperheat', label: oduStatus.suctionSuperheat, ...temperature },
  { key: 'suctionTemp', label: oduStatus.suctionTemp, ...outdoorSensor },
  { key: 'type', label: oduStatus.type },
  { key: 'vaporInjectionEXVPosition', label: oduStatus.vaporInjectionEXVPosition },
  { key: 'liquidLineTemperature', label: oduStatus.liquidLineTemperature, ...outdoorSensor },
  { key: 'liquidServiceValveSubcooling', label: oduStatus.liquidServiceValveSubcooling, ...temperature },
  { key: 'liquidServiceValvePressure', label: oduStatus.liquidServiceValvePressure, ...pressure },
  { key: 'estimatedServiceValveSubcooling', label: oduStatus.estimatedServiceValveSubcooling, ...temperature },
  { key: 'refrigerantType', label: oduStatus.refrigerantType, ...asReceived },
];

/**
 * Without a stage all of these rows show "-", yet an outdoor temperature of 200 still raises the
 * banner, because the ranges are checked regardless of the stage.
 */
const OduStatusConstantsForEcobee: StatusRow[] = [
  { key: 'suctionPressure', label: oduStatusEcobee.suctionPressure, ...pressure },
  { key: 'suctionTemp', label: oduStatusEcobee.suctionTemperature, ...outdoorSensor },
  { key: 'suctionSuperheat', label: oduStatusEcobee.superheat, ...temperature },
  { key: 'liquidLinePressure', label: oduStatusEcobee.liquidLinePressure, ...pressure },
  { key: 'liquidLineTemperature', label: oduStatusEcobee.liquidLineTemp, ...outdoorSensor },
  { key: 'subCooling', label: oduStatusEcobee.subCooling, ...temperature },
  { key: 'outdoorTemp', label: oduStatusEcobee.outsideAirTemperature, ...outdoorSensor },
  { key: 'refrigerantType', label: iduStatus.refrigerantType, ...asReceived },
];

/**
 * With no `write` and no unit in this list, numbers are cut to whole ones and words are
 * capitalised.
 */
const WallStatusConstants: StatusRow[] = [
  { key: 'currentSystemOperatingMode', label: wallStatus.currentSystemOperatingMode },
  { key: 'filterUsed', label: wallStatus.filterUsed },
  { key: 'humidifierPadsUsed', label: wallStatus.humidifierPadsUsed },
  { key: 'humidifierStatus', label: wallStatus.humidifierStatus },
  { key: 'isDisconnected', label: wallStatus.isDisconnected },
  { key: 'outdoorAirTemperature', label: wallStatus.outdoorAirTemperature },
  { key: 'systemOperatingStatus', label: wallStatus.systemOperatingStatus },
  { key: 'type', label: wallStatus.type },
  { key: 'uvLightsUsed', label: wallStatus.uvLightsUsed },
  { key: 'ventStatus', label: wallStatus.ventStatus },
  { key: 'ventilatorCleanUsed', label: wallStatus.ventilatorCleanUsed },
];

/**
 * `stageStatus` is an ordinary row. The separate `stage` beside the title stays undefined for this
 * list, as it is read for co-branded units alone.
 */
const ThermostatStatusConstants: StatusRow[] = [
  { key: 'stageStatus', label: wallStatus.stageStatus },
  { key: 'tempUnitFormat', label: wallStatus.tempUnitFormat, ...degrees },
  { key: 'displayLock', label: wallStatus.displayLock, ...lock },
  { key: 'zipCode', label: wallStatus.zipCode, ...asReceived },
  { key: 'dayBrightness', label: wallStatus.dayBrightness },
  { key: 'nightModeBrightness', label: wallStatus.nightModeBrightness },
  { key: 'softwareUpdateAvailable', label: wallStatus.softwareUpdateAvailable },
  { key: 'systemType', label: wallStatus.systemType },
  { key: 'fanMode', label: wallStatus.fanMode },
];

/**
 * `describeStatus` picks the list by these names and compares the two co-branded ones itself.
 * Another co-branded list has to be added to that comparison too, or its rows without values would
 * vanish instead of showing a dash.
 */
export const statusRows = {
  indoor: IduStatusConstants,
  coBrandedIndoor: IduStatusConstantsForEcobee,
  outdoor: OduStatusConstants,
  coBrandedOutdoor: OduStatusConstantsForEcobee,
  wallControl: WallStatusConstants,
  entryLevel: ThermostatStatusConstants,
};

export type Presentation = keyof typeof statusRows;
