/*
 * Drives the equipment questions without a screen and checks which are asked, which types result
 * and which wires these need. `walk` answers a whole set-up from two units and their stages, and
 * `questions` holds the order expected for each pair. The resulting type is passed on to
 * `connectedWires`, so each row of the large table follows the equipment down to the wires.
 */
import { connectedWires } from '../wiring/connectedWires';
import { firstState, type SetupEvent, systemSetupSteps, systemTypeOf } from './systemSetupSteps';

/**
 * Replays the events from left to right, so a test can state a history instead of building a state
 * by hand.
 */
const after = (...events: SetupEvent[]) => events.reduce(systemSetupSteps, firstState);

/**
 * The index is the number of stages. Electric heat can be absent and has a text for 0; the empty
 * entry fills the place of a stage that is not asked.
 */
const stages = ['', 'Single Stage', 'Two Stage'];
const electricHeat = ['No Electric Heat', 'Single Stage Electric Heat', 'Two Stage Electric Heat'];

/** Answers whatever is asked, and notes the questions. */
function walk(outdoor: string, cool: number, indoor: string, heat: number) {
  // The keys are the names of steps and dialogs. `heat` answers both the heat stage and the
  // electric heat, as no pair of units raises both questions.
  const answers = {
    'Cool Stage': { selectedCoolStage: stages[cool] },
    'Heat Stage': { selectedHeatStage: stages[heat] },
    electricHeat: { selectedElectricStage: electricHeat[heat] },
    changeOver: { changeOver: 'co_heat' },
    fan: { selectedFanStage: 'gas' },
  } as const;
  let state = after({ [indoor]: true, ...(outdoor && { [outdoor]: true }) }, 'next');
  const asked: string[] = [];
  // The longest set-up asks three questions. The limit ends a walk whose last question stays open
  // because the equipment is refused.
  while (!state.outcome && asked.length < 4) {
    const question = (state.dialog ?? state.step) as keyof typeof answers;
    asked.push(question);
    state = systemSetupSteps(systemSetupSteps(state, answers[question]), 'next');
  }
  return { state, asked };
}

/**
 * The key is the outdoor unit, a space and the indoor unit, so it begins with the space when there
 * is no outdoor unit.
 */
const questions: Record<string, string[]> = {
  ' furnace': ['Heat Stage', 'fan'],
  ' fanCoil': ['Heat Stage', 'fan'],
  'ac furnace': ['Cool Stage', 'Heat Stage', 'fan'],
  'ac fanCoil': ['Cool Stage', 'electricHeat'],
  'heatPump furnace': ['Cool Stage', 'Heat Stage', 'changeOver'],
  'heatPump fanCoil': ['Cool Stage', 'changeOver', 'electricHeat'],
};

// With the two refused pairs further down, the rows cover each combination of units and stages. A
// heat of 0 stands for a fan coil without electric heat.
test.each([
  ['', 0, 'furnace', 1, 'standard', '1 Heat 0 Cool', 'W1'],
  ['', 0, 'furnace', 2, 'standard', '2 Heat 0 Cool', 'W1 W2'],
  ['', 0, 'fanCoil', 1, 'standard', '1 Heat 0 Cool', 'W1 G'],
  ['', 0, 'fanCoil', 2, 'standard', '2 Heat 0 Cool', 'W1 W2 G'],
  ['ac', 1, 'furnace', 1, 'standard', '1 Heat 1 Cool', 'W1 G Y1'],
  ['ac', 1, 'furnace', 2, 'standard', '2 Heat 1 Cool', 'W1 W2 G Y1'],
  ['ac', 2, 'furnace', 1, 'standard', '1 Heat 2 Cool', 'W1 G Y1 Y2'],
  ['ac', 2, 'furnace', 2, 'standard', '2 Heat 2 Cool', 'W1 W2 G Y1 Y2'],
  ['ac', 1, 'fanCoil', 0, 'standard', '0 Heat 1 Cool', 'G Y1'],
  ['ac', 1, 'fanCoil', 1, 'standard', '1 Heat 1 Cool', 'W1 G Y1'],
  ['ac', 1, 'fanCoil', 2, 'standard', '2 Heat 1 Cool', 'W1 W2 G Y1'],
  ['ac', 2, 'fanCoil', 0, 'standard', '0 Heat 2 Cool', 'G Y1 Y2'],
  ['ac', 2, 'fanCoil', 1, 'standard', '1 Heat 2 Cool', 'W1 G Y1 Y2'],
  ['ac', 2, 'fanCoil', 2, 'standard', '2 Heat 2 Cool', 'W1 W2 G Y1 Y2'],
  ['heatPump', 1, 'furnace', 1, 'dual_fuel', '1 Stage HP 1 Heat', 'W1 W2 G Y1'],
  ['heatPump', 1, 'furnace', 2, 'dual_fuel', '1 Stage HP 2 Heat', 'W1 W2 G Y1 Y2'],
  ['heatPump', 2, 'furnace', 1, 'dual_fuel', '2 Stage HP 1 Heat', 'W1 W2 G Y1 Y2'],
  ['heatPump', 1, 'fanCoil', 0, 'heatpump', '1 Stage', 'W2 G Y1'],
  ['heatPump', 1, 'fanCoil', 1, 'heatpump', '1 Stage w/Aux', 'W1 W2 G Y1'],
  ['heatPump', 1, 'fanCoil', 2, 'heatpump', '1 Stage w/ 2 Stage Aux', 'W1 W2 G Y1 Y2'],
  ['heatPump', 2, 'fanCoil', 0, 'heatpump', '2 Stage', 'W2 G Y1 Y2'],
  ['heatPump', 2, 'fanCoil', 1, 'heatpump', '2 Stage w/Aux', 'W1 W2 G Y1 Y2'],
])('%s %i with %s %i is %s, "%s", and needs %s', (outdoor, cool, indoor, heat, systemType, subSystemType, wires) => {
  const { state, asked } = walk(outdoor, cool, indoor, heat);
  expect(asked).toEqual(questions[`${outdoor} ${indoor}`]);
  // Finishing leaves the units ticked, so the system type can still be derived from the last
  // state.
  expect(systemTypeOf(state)).toBe(systemType);
  expect(state.outcome).toMatchObject({
    subSystemConfig: subSystemType,
    fanType: asked.includes('fan') ? 'gas' : null,
    changeOverType: outdoor === 'heatPump' ? 'co_heat' : null,
  });
  // The fan type is fixed here, so G does not depend on the fan answer. '1 Heat 0 Cool' needs G
  // with a fan coil and not with a furnace, which `hasFanCoil` tells apart.
  const connected = connectedWires({ subSystemType, fanType: 'gas', accessory: 'none', hasFanCoil: state.fanCoil });
  expect(connected.map((wire) => wire.slice(0, 2)).join(' ')).toBe(`RC RH C ${wires}`);
});

test('a furnace needs the fan wire only when the thermostat runs its fan', () => {
  expect(connectedWires({ subSystemType: '1 Heat 0 Cool', fanType: 'electric' })).toContain('G');
});

test('equipment that the thermostat cannot run is never handed over', () => {
  expect(walk('heatPump', 2, 'furnace', 2).state.outcome).toBeUndefined();
  expect(walk('heatPump', 2, 'fanCoil', 2).state.outcome).toBeUndefined();
});

// In the second case two "next" lead to the changeover dialog, and the third is refused for want
// of an answer.
test.each<[string, SetupEvent[], object]>([
  ['an outdoor unit alone leads nowhere', [{ ac: true }, 'next'], { step: 'System Setup' }],
  [
    'the changeover needs an answer',
    [{ heatPump: true, fanCoil: true }, 'next', 'next', 'next'],
    { dialog: 'changeOver' },
  ],
  ['a return begins anew', [{ furnace: true }, 'next', 'restart'], { step: 'System Setup', furnace: false }],
])('%s', (_, events, expected) => {
  expect(after(...events)).toMatchObject(expected);
});
