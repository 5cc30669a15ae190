/** The questions about the equipment, and what the thermostat stores for each way through them. */
import { change_over_type, fanType, systemType } from '@/core/constants/enums';
import { type SystemKey, subSystems, subSystemTypes } from './subSystems';

/** One answer. `config` is what it stands for, or empty where it only leads on; `next` holds the next question. */
export type SystemMappingNode = { config: string; next: Readonly<Record<string, SystemMappingNode>> };
type Question = SystemMappingNode['next'];

const answer = (config: string, next: Question = {}): SystemMappingNode => ({ config, next });

const accessory: Question = Object.fromEntries(
  ['humidifier', 'dehumidifier', 'ventilator', 'none'].map((word) => [word, answer(word)]),
);

const fan = (next: Question) => ({
  fan_present: answer(fanType.ELECTRIC, next),
  no_fan_present: answer(fanType.GAS, next),
});

const changeover = (next: Question) => ({
  heat_changeover: answer(change_over_type.CO_HEAT, next),
  cool_changeover: answer(change_over_type.CO_COOL, next),
});

const outdoorStages = (unit: string, next: (stages: number) => Question) => ({
  [`one_stage_${unit}`]: answer('', next(1)),
  [`two_stage_${unit}`]: answer('', next(2)),
});

const furnace = { one_stage_furnace: 1, two_stage_furnace: 2 };
const fanCoil = { one_stage_heating: 1, two_stage_heating: 2 };
const electricHeat = { no_electric_heat: 0, single_stage_electric_heat: 1, two_stage_electric_heat: 2 };

/** The question that decides the sub-system type. It offers only the answers for which the thermostat has one. */
function indoorStages(system: SystemKey, outdoor: number, answers: Record<string, number>, next: Question): Question {
  const offered = Object.entries(answers).flatMap(([key, indoor]) => {
    const type = subSystemTypes.find((candidate) => {
      const { cool, heat, aux, ...other } = subSystems[candidate];
      return other.system === system && cool === outdoor && (system === 'standard' ? heat : aux) === indoor;
    });
    return type ? [[key, answer(type, next)]] : [];
  });
  return Object.fromEntries(offered);
}

export const systemMapping = {
  AC: answer(systemType.STANDARD, {
    fan_coil: answer(
      '',
      outdoorStages('ac', (stages) => fan(indoorStages('standard', stages, electricHeat, accessory))),
    ),
    furnace: answer(
      '',
      outdoorStages('ac', (stages) => indoorStages('standard', stages, furnace, fan(accessory))),
    ),
  }),
  furnace: answer(systemType.STANDARD, indoorStages('standard', 0, furnace, fan(accessory))),
  fan_coil: answer(systemType.STANDARD, indoorStages('standard', 0, fanCoil, fan(accessory))),
  heat_pump_fan_coil: answer(
    systemType.HEATPUMP,
    outdoorStages('heat_pump', (stages) => fan(changeover(indoorStages('heat_pump', stages, electricHeat, accessory)))),
  ),
  heat_pump_furnace: answer(
    systemType.DUAL_FUEL,
    outdoorStages('heat_pump', (stages) => indoorStages('dual_fuel', stages, furnace, fan(changeover(accessory)))),
  ),
};

export type Answer =
  | 'fan_coil'
  | 'furnace'
  | `${'one' | 'two'}_stage_${'ac' | 'heat_pump'}`
  | keyof (typeof furnace & typeof fanCoil & typeof electricHeat)
  | keyof ReturnType<typeof fan>
  | keyof ReturnType<typeof changeover>;

/** The answer reached from the root down. None where the tree doesn't offer one of them. */
export const answerAt = (root: keyof typeof systemMapping, ...answers: Answer[]) =>
  answers.reduce<SystemMappingNode | undefined>((node, key) => node?.next[key], systemMapping[root]);
