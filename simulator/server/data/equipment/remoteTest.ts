/** Equipment that is tested from afar. */
import { climate, iso, wave } from './climate.ts';
import type { Equipment } from './state.ts';

/** What a remote test can switch on: fan and furnace, and outside an air conditioner or a heat pump. */
export function testableDevices({ system }: Equipment) {
  const outside = system.products.find(({ type }) => type === 'Outdoor Unit')?.name ?? '';
  const numStages = /[12]stg/.test(outside) ? Number(/([12])stg/.exec(outside)?.[1]) : 1;
  return [
    { device: 'FURNACE', stageParam: 'aux_heat_stage', numStages: 2 },
    { device: 'FAN', stageParam: 'fan_stage', numStages: 1 },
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

/** What the equipment measures while it is watched. A running test warms or cools the air within a minute. */
export function liveReadings(equipment: Equipment) {
  const now = Date.now();
  const { outdoorTemp, indoorTemp } = climate(now);
  const { test } = equipment;
  const isRunning = test !== undefined && test.until > now;
  const isCooling = isRunning && Boolean(test.stages.cool_stage);
  const isFanOnly = isRunning && Boolean(test.stages.fan_stage);
  const change = isRunning && !isFanOnly ? (isCooling ? -19 : 42) : 0;
  const blowerRpm = isRunning ? 860 + Math.round(15 * wave(now, 0.01)) : 0;
  return {
    liquidLineTemperature: String(outdoorTemp + (isCooling ? 38 : 2)),
    liquidLinePressure: String(isCooling ? 318.4 : 236.2),
    dateTime: iso(now),
    blowerRpm: String(blowerRpm),
    deltaT: String(Math.abs(change)),
    outdoorTemperature: String(outdoorTemp),
    returnAirTemperature: String(indoorTemp),
    subCooling: '9.4',
    suctionPressure: String(isCooling ? 118.6 : 152.3),
    suctionTemperature: String(isCooling ? 51 : outdoorTemp - 4),
    superHeat: '11.2',
    supplyAirTemperature: String(indoorTemp + change),
    CommandName: null,
    CommandResponse: null,
    ErrorMessage: null as string | null,
  };
}
