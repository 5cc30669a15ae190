/*
 * Gathers the labels, option names, stage names and cloud field names into one read-only object.
 * The labels are looked up while this module loads, so they keep the texts that t gives at that
 * moment. Accessory and sub-system values come from the enums and the cloud fields from the
 * settings' own mapping, so a change there arrives here without an edit. The stage tests look
 * entries of TEST_MODE up by stage name, so each key has to equal the name inside it.
 */
import { change_over_type, accessory_output as output, subsSystemType as type } from '@/core/constants/enums';
import { t } from '@/core/texts/i18n';
import { entryTierNpmMapping, type Setting } from './settings';

/**
 * Start of the text keys below: with ".singleStage" it makes
 * 'thermostat.thermostatConfig.singleStage'.
 */
const texts = 'thermostat.thermostatConfig';
/**
 * Reads the field's name from the settings' mapping, so that CONFIG_ROUTES is no second list that
 * could drift from it. The cast speaks to the compiler only: a key without an entry in the mapping
 * would leave undefined in CONFIG_ROUTES, and nothing would fail until a screen used it.
 */
const cloudField = (key: Setting['key']) => entryTierNpmMapping[key] as Setting['cloudField'];

/** The names and texts that the thermostat's screens share. The wizard's answers are their own labels. */
export const thermostatConstants = {
  SYSTEM_SETUP: { singleStage: t(`${texts}.singleStage`), twoStage: t(`${texts}.twoStage`) },
  ELECTRIC_STAGES: {
    noElectricHeat: t(`${texts}.noElectricHeat`),
    singleElectricHeat: t(`${texts}.singleElectricHeat`),
    twoElectricHeat: t(`${texts}.twoElectricHeat`),
  },
  ACCESSORIES: {
    none: output.NONE,
    ventilation: output.VENTILATION,
    humidifier: output.HUMIDIFIER,
    dehumidifier: output.DEHUMIDIFIER,
  },
  CHANGE_OVER_TYPE: { co_cool: change_over_type.CO_COOL, co_heat: change_over_type.CO_HEAT },
  /** A name written to the thermostat starts that stage; "S0" ends it. */
  TEST_MODE: {
    H1: { name: 'H1', label: t(`${texts}.testModeLables.stage1Heat`) },
    H2: { name: 'H2', label: t(`${texts}.testModeLables.stage2Heat`) },
    A1: { name: 'A1', label: t(`${texts}.testModeLables.stage1ElectricHeat`) },
    A2: { name: 'A2', label: t(`${texts}.testModeLables.stage2ElectricHeat`) },
    C1: { name: 'C1', label: t(`${texts}.testModeLables.stage1Cooling`) },
    C2: { name: 'C2', label: t(`${texts}.testModeLables.stage2Cooling`) },
    S0: { name: 'S0', label: t(`${texts}.testModeLables.S0`) },
  },
  CHANGE_OVER_VALUE: { cool: 'Cool', heat: 'Heat' },
  TEMP_UNIT: { Fahrenheit: 'F', Celsius: 'C' },
  CONFIG_ROUTES: {
    DEADBAND: cloudField('set_point_delta'),
    MINCOOL_SETPOINT: cloudField('min_clsp'),
    MAXHEAT_SETPOINT: cloudField('max_htsp'),
    COMPRESSOR_LOCKOUT_TEMP: cloudField('compressor_lockout_temp'),
    AUXILLARY_LOCKOUT_TEMP: cloudField('auxiliary_heat_lockout_temp'),
    COMPRESSOR_LOCKOUT: cloudField('compressor_lockout'),
    AUXILLARY_LOCKOUT: cloudField('auxiliary_heat_lockout'),
    MODE: cloudField('mode'),
    COOL_DELTA_STAGE_1: cloudField('config_cool_delta_stg1_on'),
    COOL_DELTA_STAGE_2: cloudField('config_cool_delta_stg2_on'),
    HEAT_DELTA_STAGE_1: cloudField('config_heat_delta_stg1_on'),
    HEAT_DELTA_STAGE_2: cloudField('config_heat_delta_stg2_on'),
    AUX_HEAT_DELTA_STAGE_1: cloudField('config_heat_delta_aux1_on'),
    AUX_HEAT_DELTA_STAGE_2: cloudField('config_heat_delta_aux2_on'),
  },
  SUBSYSTEM_TYPE: {
    NoHeat1Cool: type.ZERO_HEAT_ONE_COOL,
    NoHeat2Cool: type.ZERO_HEAT_TWO_COOL,
    OneHeatNoCool: type.ONE_HEAT_ZERO_COOL,
    TwoHeatNoCool: type.TWO_HEAT_ZERO_COOL,
    OneHeat1Cool: type.ONE_HEAT_ONE_COOL,
    TwoHeat1Cool: type.TWO_HEAT_ONE_COOL,
    OneHeat2Cool: type.ONE_HEAT_TWO_COOL,
    TwoHeat2Cool: type.TWO_HEAT_TWO_COOL,
    OneStage: type.ONE_STAGE,
    OneStage1Aux: type.ONE_STAGE_AUX,
    OneStage2Aux: type.ONE_STAGE_2_STAGE_AUX,
    TwoStage: type.TWO_STAGE,
    TwoStage1Aux: type.TWO_STAGE_AUX,
    OneStage1Heat: type.ONE_STAGE_HP_ONE_HEAT,
    TwoStage1Heat: type.TWO_STAGE_HP_ONE_HEAT,
    OneStage2Heat: type.ONE_STAGE_HP_TWO_HEAT,
  },
} as const;
