import type { TextEditorProps } from '../../../components/textEditor/TextEditorProps';
import type { RendererProps } from '../../frame/fieldContract';

/** The settings of a field that are props of its text editor, and whether the field is read-only. */
export type EditorSettings<Name extends keyof TextEditorProps> = { readonly?: boolean } & Pick<
  TextEditorProps,
  Name
>;

/** Reads the props of the text editor from a field. */
export function readEditor<Settings extends { readonly?: boolean }>({
  input,
  settings: { readonly, ...settings },
}: RendererProps<string, Settings>): TextEditorProps {
  return {
    // Spreads the settings, since a missing one that is passed as `undefined` would override its default.
    ...settings,
    name: input.name,
    label: input.label,
    value: input.value,
    error: input.error,
    errors: input.errors,
    isRequired: input.required,
    isDisabled: input.disabled,
    isReadonly: input.isReadOnly || readonly,
    onChange: input.onChange,
  };
}
