/*
 * Lets the user type a unit's model and serial number and sends both to the cloud. The dialog lays
 * what was typed over the numbers it was given, checks the result with productNumberError and
 * passes sendNumbers to save. The outcome comes back through show: 'saved' calls onUpdate,
 * anything else is kept as the failure. Each render therefore draws one of three things: the
 * failure, the waiting message or the form.
 */
import { type ComponentRef, type Ref, useEffect, useRef, useState } from 'react';
import { StyleSheet, type TextInput as SystemInput, View } from 'react-native';
import { constants } from '@/core/constants';
import { getState } from '@/core/store/storeAccess';
import { t } from '@/core/texts/i18n';
import { orbisMutations } from '@/server/connectedSystems/mutations';
import { type SaveOutcome, sendChange } from '@/server/connectedSystems/sendChange';
import { ask, questions } from '@/server/connectedSystems/systemData';
import { Button, ButtonType } from '@/ui/buttons/Button';
import { Dialog } from '@/ui/dialogs/DialogLayer';
import { ModalType, StatusCard, StatusModal } from '@/ui/dialogs/StatusModal';
import { WaitingModal } from '@/ui/dialogs/WaitingModal';
import { ErrorLine } from '@/ui/inputs/ErrorLine';
import { TextInput } from '@/ui/inputs/TextInput';
import { Text } from '@/ui/Text';
import { Divider } from '../../cardParts';
import { useSaves } from '../../saves';
import { productNumberError } from './productNumberRules';

const texts = 'orbis.customerDetails';

/**
 * In a Partial of this, a missing key means the field wasn't touched, while an empty text means
 * the user cleared it. The two must stay distinct, because only a missing key is filled in from
 * elsewhere.
 */
type Numbers = { modelNo: string; serialNo: string };

/** The cloud takes both at once: the one that wasn't typed goes out as the cloud has it by now. */
async function sendNumbers(type: string, typed: Partial<Numbers>): Promise<SaveOutcome> {
  // Read when the save runs, so the change goes to the system that is selected at that moment.
  const { systemId } = getState().orbis;
  // A failed query turns into undefined and ends as 'failed' below, just like a system or unit
  // that isn't found. Nothing is sent then.
  const answer = await ask(questions.systems).catch(() => undefined);
  const system = answer?.querySystemsByPropertyId?.data?.find((each) => each.systemId === systemId);
  const unit = system?.products?.find((product) => product.type === type);
  if (!unit) return 'failed';
  // Any type but the outdoor one goes out as an indoor unit.
  const unitType = type === constants.OUTDOOR_TYPE ? constants.POST_OUTDOOR_TYPE : constants.POST_INDOOR_TYPE;
  // The order matters: typed comes after the cloud's numbers and so wins over them. With M1 and S1
  // in the cloud and only serialNo typed as S2, M1 and S2 go out. A cleared field goes out empty.
  const data = { modelNo: unit.modelNo ?? '', serialNo: unit.serialNo ?? '', ...typed, unitType };
  return sendChange(orbisMutations.updateProductInfoBySystemId, { systemId, data });
}

type Props = { type: string; modelNumber: string; serialNumber: string; onUpdate: () => void; onCancel: () => void };

/** A unit that can't tell its model and serial number gets them typed in. */
export function UpdateModal({ type, modelNumber, serialNumber, onUpdate, onCancel }: Props) {
  const [typed, setTyped] = useState<Partial<Numbers>>({});
  // An untouched number keeps following the props, so a newer one from the cloud shows up even
  // while the other field is being edited.
  const numbers = { modelNo: modelNumber, serialNo: serialNumber, ...typed };
  const [showsErrors, setShowsErrors] = useState(false);
  const [failure, setFailure] = useState<SaveOutcome>();
  const { sent, save } = useSaves(type, type, {
    show: (outcome) => (outcome === 'saved' ? onUpdate() : setFailure(outcome)),
  });
  const serialInput = useRef<ComponentRef<typeof SystemInput>>(null);
  // Checked on each render against the merged numbers, so one that came in through the props is
  // held to the same rules as a typed one.
  const modelError = productNumberError('modelNo', numbers.modelNo);
  const serialError = productNumberError('serialNumber', numbers.serialNo);

  // A colleague may have typed them in since the card was drawn.
  useEffect(() => void ask(questions.systems).catch(() => {}), []);

  function edit(change: Partial<Numbers>) {
    setTyped((before) => ({ ...before, ...change }));
    setShowsErrors(true);
  }

  function submit() {
    // Errors stay hidden until the first edit or attempt to send. A number that was already wrong
    // when the dialog opened may only show its error now.
    setShowsErrors(true);
    if (modelError || serialError) return;
    const { modelNo, serialNo } = numbers;
    const inWords = `${t(`${texts}.modelNumber`)}: ${modelNo}\n${t(`${texts}.serialNumber`)}: ${serialNo}`;
    // Only the typed part is handed on, though the words name both numbers: sendNumbers looks up
    // the other one afresh.
    void save(inWords, () => sendNumbers(type, typed), 'systems');
  }

  // Tested before sent, so a failure shows even if the waiting text is still set. Nothing resets
  // it: OK leaves through onCancel and doesn't lead back to the fields.
  if (failure) {
    const isUnconfirmed = failure === 'unconfirmed';
    return (
      <StatusModal
        isVisible
        modalType={ModalType.error}
        title={isUnconfirmed ? t('modals.title.changesNotConfirmed') : undefined}
        message={t(isUnconfirmed ? 'modals.message.changesNotConfirmed' : `${texts}.errors.updateModalError`)}
        actions={{ primary: { label: t('global.ok'), action: onCancel } }}
      />
    );
  }
  if (sent !== undefined) {
    return <WaitingModal isVisible message={`${t(`${texts}.updateLoader`)}\n\n${sent}`} onClose={onCancel} />;
  }

  const [send, cancel] = [t(`${texts}.updateInfo`), t('bluetooth.newEquipment.cancel')];
  // One empty number is fine, as productNumberError accepts it. Sending is blocked only while both
  // are empty.
  const buttons = (
    <View style={styles.buttons}>
      <Button label={send} testID={send} onPress={submit} disabled={!numbers.modelNo && !numbers.serialNo} fullWidth />
      <Button label={cancel} testID={cancel} onPress={onCancel} type={ButtonType.text} fontSize={16} />
    </View>
  );

  return (
    <Dialog isVisible onBack={onCancel}>
      <StatusCard title={`${t(`${texts}.update`)} ${type} ${t(`${texts}.details`)}`} buttons={buttons}>
        <View style={styles.fields}>
          <Divider />
          <NumberField
            id="modelNum"
            title={t(`${texts}.modelNumber`)}
            example={t(`${texts}.modelEg`)}
            value={numbers.modelNo}
            error={showsErrors ? modelError : undefined}
            onChange={(modelNo) => edit({ modelNo })}
            onNext={() => serialInput.current?.focus()}
          />
          <NumberField
            ref={serialInput}
            id="sNo"
            title={t(`${texts}.serialNumber`)}
            example={t(`${texts}.serialEg`)}
            value={numbers.serialNo}
            error={showsErrors ? serialError : undefined}
            onChange={(serialNo) => edit({ serialNo })}
          />
        </View>
      </StatusCard>
    </Dialog>
  );
}

type FieldProps = Record<'id' | 'title' | 'example' | 'value', string> & {
  ref?: Ref<ComponentRef<typeof SystemInput>>;
  error?: string;
  onChange: (text: string) => void;
  /** The keyboard's "next". Without it the keyboard closes. */
  onNext?: () => void;
};

/**
 * With onNext, 'submit' keeps the keyboard open while the focus moves to the next field. The input
 * only learns that there is an error; its words stand below the example.
 */
const NumberField = ({ ref, id, title, example, value, error, onChange, onNext }: FieldProps) => (
  <View style={styles.field}>
    <Text size="h5" face="medium">
      {title}
    </Text>
    <TextInput
      ref={ref}
      accessibilityLabel={title}
      value={value}
      onChangeText={onChange}
      onSubmitEditing={onNext}
      submitBehavior={onNext && 'submit'}
      error={Boolean(error)}
      autoCorrect={false}
      autoCapitalize="characters"
      testID={`${id}Input`}
    />
    <Text size="p" color="secondaryDark">
      {example}
    </Text>
    {error && <ErrorLine text={error} testID={`${id}Error`} />}
  </View>
);

const styles = StyleSheet.create({
  fields: { gap: 12 },
  field: { gap: 4 },
  buttons: { width: '100%', maxWidth: 270, gap: 4, marginBottom: -8 },
});
