/*
 * The selected wall control's notifications are listed under a filter, with the time of their
 * arrival in the page's note. `useGetNotifications` gives both the stored list and the state of
 * the request, so entries from an earlier visit can stay in view below a failure note when a new
 * request fails. If nothing is left to list, the request's state goes to `NoData`, which picks
 * between silence, a plain note and another try.
 */
import { useState } from 'react';
import type { ScreenProps } from '@/core/navigation/mainStack';
import type { OrbisRoutes } from '@/core/navigation/routes';
import { t } from '@/core/texts/i18n';
import { Select } from '@/ui/inputs/Select';
import { FailureNote } from '@/ui/layout/FailureNote';
import { BlockTitle, Card, Divider } from '../../cardParts';
import { NoData, ReadingPage } from '../reading/ReadingPage';
import { timestampText } from '../reading/wording';
import { NotificationRow } from './NotificationRow';
import { useGetNotifications } from './useNotifications';

/**
 * It shares the filter's state with the names of the types, so its text has to differ from theirs.
 */
const showAll = t('notification.showAll');

/**
 * The values are the same translated names that `NotificationRow` compares with. Notifications of
 * another type, or of none, have no entry here and appear only when all are shown.
 */
const filters = [
  { label: t('notification.menuShowAll'), value: showAll },
  { label: t('notification.menuUrgent'), value: t('notification.urgent') },
  { label: t('notification.menuRoutine'), value: t('notification.routine') },
  { label: t('notification.menuConfirmation'), value: t('notification.confirmation') },
];

export function NotificationScreen({ route: { params } }: ScreenProps<typeof OrbisRoutes.Notifications>) {
  const { notifications, arrivedAt, ...request } = useGetNotifications();
  const [filter, setFilter] = useState(showAll);
  // The list is filtered anew on each render, so a fresh answer respects the choice already made.
  // With the urgent filter, a list of urgent, routine and null keeps just the first.
  const shown = notifications.filter(({ type }) => filter === showAll || type === filter);

  return (
    <ReadingPage
      heading={params.productName}
      note={`${t('notification.lastUpdated')} ${timestampText(arrivedAt)}`}
      isLoading={request.isLoading}
    >
      <Select
        selectList={filters}
        selected={filter}
        onChange={setFilter}
        accessibilityLabel={t('orbis.a11y.notificationsLabel')}
      />
      <Card>
        <BlockTitle title={t('notification.title')} />
        {shown.length > 0 && request.retry && <FailureNote onRetry={request.retry} />}
        {shown.map((notification, index) => (
          <NotificationRow key={index} {...notification} />
        ))}
        {shown.length === 0 && (
          <>
            <Divider />
            <NoData {...request} />
          </>
        )}
      </Card>
    </ReadingPage>
  );
}
