import { GoBackButton } from '@/core/navigation/screenOptions';
import { askToLeaveFlow } from './board/statusModal';
import { useBoardRoad } from './boardRoad';

/** The header's arrow in a flow. It asks first, and then leads back to the flow's menu. */
export function LeaveFlowButton() {
  const { menu } = useBoardRoad();
  return <GoBackButton onPress={() => askToLeaveFlow(menu)} />;
}
