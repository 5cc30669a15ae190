/*
 * Wraps Field with defaults for return key and selection colour, which a caller's own props
 * override because they are spread last.
 */
import { theme } from '../theme/theme';
import { Field, type FieldProps, inputTheme as ownTheme } from './Field';

type TextInputProps = Omit<FieldProps, 'theme'> & { inputTheme?: FieldProps['theme'] };

const { lightBlue } = theme.colors;

/** Outlined text field for white grounds. */
export const TextInput = ({ inputTheme = ownTheme, ...props }: TextInputProps) => (
  <Field returnKeyType="next" selectionColor={lightBlue} theme={inputTheme} {...props} />
);
