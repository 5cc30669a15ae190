/*
 * Shows the dialog that `state.dialog` names, so at most one is open, and turns each tap into an
 * event. It keeps no state of its own: the chosen cards come from `state`, and a tap shows only
 * after `send` has led to a new one. Which equipment raises which question is decided by the
 * steps.
 */
import { StyleSheet, View } from 'react-native';
import { change_over_type, fanType } from '@/core/constants/enums';
import { t } from '@/core/texts/i18n';
import { ModalType, StatusModal } from '@/ui/dialogs/StatusModal';
import { thermostatConstants } from '../../model/thermostatConstants';
import { OptionCards } from '../OptionCards';
import { canGoOn, type SetupEvent, type SetupState, subSystemTypeOf } from './systemSetupSteps';

const texts = 'thermostat.thermostatConfig';

/** The three questions that only some equipment raises. */
export function SystemSetupDialogs({ state, send }: { state: SetupState; send: (event: SetupEvent) => void }) {
  // One pair of buttons serves all three dialogs, because the steps read from `state.dialog` what
  // "next" means. After the changeover it finishes for a furnace and opens the electric heat
  // question for a fan coil; after the other two it finishes.
  const actions = {
    primary: { label: t('modals.buttonLabel.continueLabel'), action: () => send('next') },
    secondary: { label: t('modals.buttonLabel.cancel'), action: () => send('cancelDialog') },
  };

  // Fan and electric heat have preset answers, so their Continue button needs no condition, while
  // the changeover may still be unanswered. Each electric stage is tried on a copy of the state:
  // with a two-stage heat pump, two-stage electric heat yields no type and is disabled.
  return (
    <>
      <StatusModal
        isVisible={state.dialog === 'fan'}
        modalType={ModalType.installerSetting}
        title={t(`${texts}.fanControl`)}
        message={t(`${texts}.fanOnWithHeat`)}
        modalTitleStyle={styles.left}
        modalDescriptionStyle={styles.left}
        actions={actions}
      >
        <View style={styles.options}>
          <OptionCards
            options={[
              { value: fanType.ELECTRIC, label: t(`${texts}.enabled`), description: t(`${texts}.thermostatFan`) },
              { value: fanType.GAS, label: t(`${texts}.disabled`), description: t(`${texts}.furnaceFan`) },
            ]}
            value={state.selectedFanStage}
            onChange={(selectedFanStage) => send({ selectedFanStage })}
          />
        </View>
      </StatusModal>

      <StatusModal
        isVisible={state.dialog === 'electricHeat'}
        modalType={ModalType.installerSetting}
        title={t(`${texts}.selectAuxHeat`)}
        actions={actions}
      >
        <View style={styles.options}>
          <OptionCards
            options={Object.values(thermostatConstants.ELECTRIC_STAGES).map((value) => ({
              value,
              label: value,
              disabled: !subSystemTypeOf({ ...state, selectedElectricStage: value }),
            }))}
            value={state.selectedElectricStage}
            onChange={(selectedElectricStage) => send({ selectedElectricStage })}
          />
        </View>
      </StatusModal>

      <StatusModal
        isVisible={state.dialog === 'changeOver'}
        title={t(`${texts}.changeOverTitle`)}
        primaryDisable={!canGoOn(state)}
        actions={actions}
      >
        <OptionCards
          options={[
            { value: change_over_type.CO_COOL, label: t('thermostat.thermostatTesting.setup.cool') },
            { value: change_over_type.CO_HEAT, label: t('thermostat.thermostatTesting.setup.heat') },
          ]}
          value={state.changeOver}
          onChange={(changeOver) => send({ changeOver })}
        />
      </StatusModal>
    </>
  );
}

const styles = StyleSheet.create({
  left: { alignSelf: 'stretch', textAlign: 'left' },
  options: { marginTop: 8 },
});
