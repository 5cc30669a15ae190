import { StyleSheet, View } from 'react-native';
import { t } from '@/core/texts/i18n';
import { Button, ButtonType } from '@/ui/buttons/Button';

type Action = { label: string; onPress: () => void };

/** The lesser ways on, side by side under the main button. */
export const FooterLinks = ({ links }: { links: Action[] }) => (
  <View style={styles.links}>
    {links.map((link) => (
      <Button key={link.label} {...link} type={ButtonType.text} fontSize={16} />
    ))}
  </View>
);

type Props = {
  /** In place of "Next". */
  label?: string;
  /** For the main button only. */
  disabled?: boolean;
  /** The lesser button reads "Disconnect" rather than "Cancel". */
  isDisconnect?: boolean;
  onNext: () => void;
  onCancel: () => void;
};

export const ConfigFooter = ({ label = t('thermostat.next'), disabled, isDisconnect, onNext, onCancel }: Props) => (
  <>
    <Button label={label} disabled={disabled} onPress={onNext} fullWidth />
    <FooterLinks
      links={[{ label: t(isDisconnect ? 'thermostat.disconnect' : 'thermostat.cancel'), onPress: onCancel }]}
    />
  </>
);

const styles = StyleSheet.create({
  links: { flexDirection: 'row', justifyContent: 'space-evenly', marginVertical: -8 },
});
