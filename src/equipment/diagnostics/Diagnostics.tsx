import { Tabs } from '@/ui/layout/Tabs';
import { DamageWarning } from '../board/DamageWarning';
import { useUnitTitle } from '../board/useUnitTitle';
import { Faults } from './Faults';
import { SelfTest } from './SelfTest';
import { UnitHistory } from './UnitHistory';

const tabs = [
  { name: 'Faults', component: Faults },
  { name: 'Unit History', component: UnitHistory },
  { name: 'Self Test', component: SelfTest },
];

/** What a board has recorded, and its self test. */
export function Diagnostics() {
  useUnitTitle();
  return (
    <>
      <DamageWarning />
      <Tabs screens={tabs} />
    </>
  );
}
