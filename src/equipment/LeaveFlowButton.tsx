import { navigate } from '@/core/navigation/navigate';
import { GoBackButton } from '@/core/navigation/screenOptions';
import { useAppSelector } from '@/core/store/hooks';
import { t } from '@/core/texts/i18n';
import { getNfcSelectedFlowSelector } from './board/boardSelectors';
import { askYesOrNo, hideStatusModal } from './board/statusModal';
import { useBoardRoad } from './boardRoad';

/** The header's arrow in a flow. It asks first, and then leads back to the flow's menu. */
export function LeaveFlowButton() {
  const flow = useAppSelector(getNfcSelectedFlowSelector) ?? '';
  const { menu } = useBoardRoad();

  const leave = () => {
    navigate(menu);
    hideStatusModal();
  };

  return (
    <GoBackButton
      onPress={() =>
        askYesOrNo(
          t('modals.message.diagnosticsPopupTitle', { flow }),
          t('modals.message.confirmFlowExit', { flow: flow.toLowerCase() }),
          leave,
        )
      }
    />
  );
}
