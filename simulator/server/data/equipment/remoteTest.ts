/** Equipment that is tested from afar. */
import { climate, iso, wave } from './climate.ts';
import type { Equipment } from './state.ts';

/** What a remote test can switch on: fan, furnace and humidifier, and outside an air conditioner or a heat pump. */
export function testableDevices({ system }: Equipment) {
  const outside = system.products.find(({ type }) => type === 'Outdoor Unit')?.name ?? '';
  const numStages = /[12]stg/.test(outside) ? Number(/([12])stg/.exec(outside)?.[1]) : 1;
  return [
    { device: 'FURNACE', stageParam: 'aux_heat_stage', numStages: 2 },
    { device: 'FAN', stageParam: 'fan_stage', numStages: 1 },
    { device: 'HUMIDIFIER', stageParam: 'humidifierOn', numStages: 1 },
    ...(outside.startsWith('hp')
      ? [
          { device: 'HEAT_PUMP_HEAT', stageParam: 'hp_heat_stage', numStages },
          { device: 'HEAT_PUMP_COOL', stageParam: 'cool_stage', numStages },
        ]
      : outside
        ? [{ device: 'AC', stageParam: 'cool_stage', numStages }]
        : []),
  ];
}

/** By how many degrees the first stage changes the air. */
const airChanges: Record<string, number> = { AC: -14, HEAT_PUMP_COOL: -14, HEAT_PUMP_HEAT: 22, FURNACE: 36 };

/** What the equipment measures while it is watched. A running test reaches the values of its stage within 30 s. */
export function liveReadings({ test }: Equipment) {
  const now = Date.now();
  const { outdoorTemp, indoorTemp } = climate(now);
  const progress = test ? Math.min(1, 0.3 + (now - test.since) / 40_000) : 0;
  const output = test ? progress * (0.65 + 0.35 * test.stage) : 0;
  const change = output * (airChanges[test?.device ?? ''] ?? 0);
  const compression = /^(AC|HEAT_PUMP)/.test(test?.device ?? '') ? output : 0;
  return {
    liquidLineTemperature: (outdoorTemp + 10 + 26 * compression).toFixed(1),
    liquidLinePressure: (236 + 64 * compression).toFixed(1),
    dateTime: iso(now),
    blowerRpm: (output * (720 + 12 * wave(now, 0.01))).toFixed(0),
    deltaT: Math.abs(change).toFixed(1),
    outdoorTemperature: String(outdoorTemp),
    returnAirTemperature: String(indoorTemp),
    subCooling: (2 + 5.5 * compression).toFixed(2),
    suctionPressure: (152 - 25 * compression).toFixed(1),
    suctionTemperature: (58 - 6 * compression).toFixed(1),
    superHeat: (4 + 6.5 * compression).toFixed(2),
    supplyAirTemperature: (indoorTemp + change).toFixed(1),
    CommandName: null,
    CommandResponse: null,
    ErrorMessage: null as string | null,
  };
}
