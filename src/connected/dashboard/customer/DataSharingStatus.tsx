/*
 * Draws one permission as a sign with its name and explains it in a dialog after a tap. The status
 * is first turned into the word 'Enable' or 'Disable', and that word picks both the sign and the
 * explanation, so the two agree.
 */
import { useState } from 'react';
import { Pressable, StyleSheet } from 'react-native';
import { t } from '@/core/texts/i18n';
import type { DataSharingInfo } from '@/server/connectedSystems/customerQueries';
import { StatusModal } from '@/ui/dialogs/StatusModal';
import { Icon } from '@/ui/Icon';
import { Text } from '@/ui/Text';
import { testConstants } from '@/ui/testConstants';
import { theme } from '@/ui/theme/theme';

/**
 * The keys are also the endings of the explanations' text keys, so renaming one means renaming
 * those texts too.
 */
const signs = {
  Enable: { name: 'StatusEnable', color: theme.colors.green, testID: testConstants.STATUS_ENABLE },
  Disable: { name: 'StatusDisable', color: theme.colors.red, testID: testConstants.STATUS_DISABLE },
} as const;

/** Whether the homeowner gives one permission. A tap says it in words. */
export function DataSharingStatus({ permission, status }: { permission: keyof DataSharingInfo; status: boolean }) {
  // Each permission keeps its own state, so a tap opens the explanation of that one alone.
  const [isExplained, setIsExplained] = useState(false);
  const state = status ? 'Enable' : 'Disable';
  // For `viewStatus` and true this looks up `orbis.customerDetails.viewStatusEnable`. Screen
  // readers get the same sentence as a hint, without opening the dialog.
  const explanation = t(`orbis.customerDetails.${permission}${state}`);

  return (
    <>
      <Pressable
        accessibilityRole="button"
        accessibilityHint={explanation}
        onPress={() => setIsExplained(true)}
        style={styles.badge}
      >
        <Icon {...signs[state]} size={16} />
        <Text size="p" face="bold">
          {t(`orbis.customerDetails.${permission}`)}
        </Text>
      </Pressable>
      <StatusModal
        isVisible={isExplained}
        message={explanation}
        actions={{ primary: { label: t('modals.buttonLabel.ok'), action: () => setIsExplained(false) } }}
      />
    </>
  );
}

const styles = StyleSheet.create({ badge: { flexDirection: 'row', alignItems: 'center', gap: 4, height: 44 } });
