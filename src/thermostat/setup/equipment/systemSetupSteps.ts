/** The questions about the equipment: which follows which, and what the answers make of the thermostat. */
import { constants } from '@/core/constants';
import {
  type ChangeOverType,
  type FanType,
  fanType,
  type SubSystemType,
  type SystemType,
} from '@/core/constants/enums';
import type { SystemSetupData } from '@/core/data/thermostatSetup';
import { type Answer, answerAt, systemMapping } from '../../model/decisionTree';
import { thermostatConstants } from '../../model/thermostatConstants';

const { SYSTEM_SETUP, COOL_STAGE, HEAT_STAGE } = constants.THERMOSTAT;
const { singleStage, twoStage } = thermostatConstants.SYSTEM_SETUP;
const { noElectricHeat, singleElectricHeat, twoElectricHeat } = thermostatConstants.ELECTRIC_STAGES;

export type Answers = Required<SystemSetupData> & { changeOver?: ChangeOverType };

/**
 * A dialog lies over its step, which stays as it is, so cancelling the dialog uncovers the stage
 * question again.
 */
export type SetupState = Answers & {
  step: typeof SYSTEM_SETUP | typeof COOL_STAGE | typeof HEAT_STAGE;
  dialog?: 'fan' | 'electricHeat' | 'changeOver';
  /** Set once the last question is answered. */
  outcome?: {
    systemData: SystemSetupData;
    subSystemConfig: SubSystemType;
    /**
     * Null where the fan is not asked about: with a heat pump, or with `ac` over a fan coil.
     */
    fanType: FanType | null;
    changeOverType: ChangeOverType | null;
  };
};

/** "next" is the footer's button, and a dialog's "Continue". "back" leads to the first step; "restart" unticks it. */
export type SetupEvent = Partial<Answers> | 'next' | 'cancelDialog' | 'back' | 'restart';

const noEquipment = { ac: false, heatPump: false, furnace: false, fanCoil: false };
/**
 * Presets let each stage question be passed without a tap. They are put back when the units are
 * confirmed, so stages from an earlier round do not carry over.
 */
const firstStages = {
  selectedCoolStage: singleStage,
  selectedHeatStage: singleStage,
  selectedElectricStage: noElectricHeat,
  selectedFanStage: fanType.GAS,
};

export const firstState: SetupState = { step: SYSTEM_SETUP, ...noEquipment, ...firstStages };

/**
 * `ac` comes first, whatever the indoor unit, and the fan coil is the fallback even when nothing
 * is ticked. `canGoOn` has to keep an empty choice away from here.
 */
function rootOf({ ac, heatPump, furnace }: Answers) {
  if (ac) return 'AC';
  if (heatPump) return furnace ? 'heat_pump_furnace' : 'heat_pump_fan_coil';
  return furnace ? 'furnace' : 'fan_coil';
}

export const systemTypeOf = (answers: Answers) => systemMapping[rootOf(answers)].config as SystemType;

const electricHeat: Record<string, Answer> = {
  [singleElectricHeat]: 'single_stage_electric_heat',
  [twoElectricHeat]: 'two_stage_electric_heat',
};

/** None where the thermostat can't run this equipment. */
export function subSystemTypeOf(answers: Answers) {
  const cool = answers.selectedCoolStage === twoStage ? 'two' : 'one';
  const heat = answers.selectedHeatStage === twoStage ? 'two' : 'one';
  const electric = electricHeat[answers.selectedElectricStage] ?? 'no_electric_heat';
  // Each entry lists the answers that lead from its root down the decision tree. A single-stage
  // heat pump over a fan coil with single-stage electric heat goes through 'one_stage_heat_pump',
  // 'fan_present', 'heat_changeover' and 'single_stage_electric_heat' to '1 Stage w/Aux'.
  const ways: Record<keyof typeof systemMapping, Answer[]> = {
    furnace: [`${heat}_stage_furnace`],
    fan_coil: [`${heat}_stage_heating`],
    AC: answers.furnace
      ? ['furnace', `${cool}_stage_ac`, `${heat}_stage_furnace`]
      : ['fan_coil', `${cool}_stage_ac`, 'fan_present', electric],
    heat_pump_furnace: [`${cool}_stage_heat_pump`, `${heat}_stage_furnace`],
    // Both kinds of changeover lead to the same types.
    heat_pump_fan_coil: [`${cool}_stage_heat_pump`, 'fan_present', 'heat_changeover', electric],
  };
  const root = rootOf(answers);
  // An answer missing from the tree gives undefined, which the screens use to disable an option
  // and `finish` to refuse an outcome.
  return answerAt(root, ...ways[root])?.config as SubSystemType | undefined;
}

/**
 * `asked` holds just the later stages that this path has asked about, so unasked presets stay out
 * of the system data. The cool stage is included even without an outdoor unit.
 */
function finish(state: SetupState, asked: Partial<SystemSetupData>): SetupState {
  const { ac, heatPump, furnace, fanCoil, selectedCoolStage, changeOver } = state;
  const subSystemConfig = subSystemTypeOf(state);
  // The last question stays open when the equipment has no type.
  if (!subSystemConfig) return state;
  const outcome = {
    systemData: { ac, heatPump, furnace, fanCoil, selectedCoolStage, ...asked },
    subSystemConfig,
    fanType: asked.selectedFanStage ?? null,
    changeOverType: (heatPump && changeOver) || null,
  };
  // The step goes back to the units while the outcome is handed over. A changeover answer is kept
  // for a fan coil and dropped for a furnace.
  return { ...state, step: SYSTEM_SETUP, dialog: undefined, changeOver: fanCoil ? changeOver : undefined, outcome };
}

/** The outdoor unit may have got a second stage since the electric heat was chosen. */
const askElectricHeat = (state: SetupState): SetupState => ({
  ...state,
  dialog: 'electricHeat',
  selectedElectricStage: subSystemTypeOf(state) ? state.selectedElectricStage : noElectricHeat,
});

/**
 * An outdoor unit alone is not enough. Of the dialogs only the changeover has no preset, so only
 * it can hold back "next".
 */
export function canGoOn({ dialog, changeOver, furnace, fanCoil }: SetupState) {
  return dialog === 'changeOver' ? changeOver !== undefined : furnace || fanCoil;
}

function next(state: SetupState): SetupState {
  const { ac, heatPump, furnace, selectedHeatStage, selectedElectricStage, selectedFanStage } = state;
  // An open dialog is answered before the step beneath it.
  switch (state.dialog ?? state.step) {
    case SYSTEM_SETUP:
      return { ...state, ...firstStages, step: ac || heatPump ? COOL_STAGE : HEAT_STAGE };
    case COOL_STAGE:
      if (furnace) return { ...state, step: HEAT_STAGE };
      // Under an outdoor unit, a fan coil is asked for electric heat in place of a heat stage; a
      // heat pump puts the changeover before it.
      return heatPump ? { ...state, dialog: 'changeOver' } : askElectricHeat(state);
    case HEAT_STAGE:
      return { ...state, dialog: heatPump ? 'changeOver' : 'fan' };
    case 'changeOver':
      return furnace ? finish(state, { selectedHeatStage }) : askElectricHeat(state);
    case 'electricHeat':
      return finish(state, { selectedElectricStage });
    case 'fan':
      return finish(state, { selectedHeatStage, selectedFanStage });
  }
}

export function systemSetupSteps(before: SetupState, event: SetupEvent): SetupState {
  // Dropping the outcome before each event leaves it in the one state that finishing returns, so a
  // later event cannot hand the equipment over again.
  const state = { ...before, outcome: undefined };
  switch (event) {
    case 'next':
      return canGoOn(state) ? next(state) : state;
    case 'cancelDialog':
      // Cancelling takes back the changeover answer, whereas the fan and electric heat choices
      // stay.
      return { ...state, dialog: undefined, ...(state.dialog === 'changeOver' && { changeOver: undefined }) };
    case 'back':
      // The ticked units stay, unlike after "restart".
      return { ...state, step: SYSTEM_SETUP };
    case 'restart':
      return { ...state, ...noEquipment, step: SYSTEM_SETUP, dialog: undefined };
    default:
      // Answers are merged unchecked; whether they fit together is settled by `finish`.
      return { ...state, ...event };
  }
}
