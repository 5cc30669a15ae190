import { eventNames } from '@/core/analytics/eventNames';
import { logAnalyticsEvent } from '@/core/analytics/events';
import { dispatch } from '@/core/store/storeAccess';
import { t } from '@/core/texts/i18n';
import { setSystemId } from '@/server/connectedSystems/connectedSystemsSlice';
import type { PropertyRecord } from '@/server/connectedSystems/customerQueries';
import { Select } from '@/ui/inputs/Select';
import { Text } from '@/ui/Text';
import { Card } from '../../cardParts';

function choose(systemId: string) {
  dispatch(setSystemId(systemId));
  logAnalyticsEvent(eventNames.propertyNameSelected, { value: systemId.toLowerCase() });
}

/** Names the system whose cards follow, and lets the user choose where a home has several. */
export function SystemPicker({ property, systemId }: { property: PropertyRecord; systemId: string }) {
  const items = (property.systems ?? []).map((system, index) => ({
    label:
      system.wallControlName || system.systemName || t('orbis.customerDetails.numberedSystem', { number: index + 1 }),
    value: system.systemId,
  }));

  // The dropdown doesn't follow a choice that was made elsewhere, as on a product's page.
  if (items.length > 1)
    return (
      <Select
        key={`${property.id} ${systemId}`}
        selectList={items}
        selected={systemId}
        onChange={choose}
        accessibilityLabel={t('orbis.a11y.systemLabel')}
      />
    );
  return (
    items[0] && (
      <Card>
        <Text size="h4" face="medium">
          {items[0].label}
        </Text>
      </Card>
    )
  );
}
