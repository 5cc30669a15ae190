import { useMemo } from 'react';
import { graphqlClient } from '@/server/connectedSystems/client';
import type { useGetEntryTierConfigs } from '@/thermostat/model/useGetEntryTierConfigs';
import { together, useAnswerOf } from '../useAnswerOf';
import {
  type CloudValues,
  determineAccessoryQuery,
  determineSubSystemQuery,
  type SettingQuery,
} from './settingQueries';
import { hasValue } from './settingValues';

type Equipment = ReturnType<typeof useGetEntryTierConfigs>;

/** They stay out of the client's cache, where each answer would push out the one with the equipment's types. */
function useValues(query: SettingQuery | undefined, { id, dealerId, systemProductType: systemType }: Equipment) {
  const read = useMemo(
    () =>
      query &&
      (async () => {
        const variables = { id, systemType, dealerId };
        const { data } = await graphqlClient.query({ query, variables, fetchPolicy: 'no-cache' });
        return data?.queryWallControlConfigBySerialNo?.data ?? {};
      }),
    [query, id, systemType, dealerId],
  );
  return useAnswerOf(read);
}

/** The values of the settings that this equipment has. Nothing is asked until it and the temperature unit are known. */
export function useGetEntryTierConfigsValues(equipment: Equipment, hasUnit: boolean) {
  const isKnown = hasUnit && equipment.settingData.length > 0;
  const subSystem = useValues(isKnown ? determineSubSystemQuery(equipment.subSystemType) : undefined, equipment);
  const accessory = useValues(isKnown ? determineAccessoryQuery(equipment.accessory) : undefined, equipment);
  const both = [subSystem, accessory];

  return {
    values: { ...accessory.answer, ...subSystem.answer },
    isEmpty: !Object.values(subSystem.answer ?? {}).some(hasValue),
    ...together(both),
    accept(changes: CloudValues) {
      for (const reading of both) reading.accept((values) => ({ ...values, ...changes }));
    },
  };
}
