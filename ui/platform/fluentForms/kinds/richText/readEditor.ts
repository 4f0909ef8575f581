import type { TextEditorProps } from '../../../components/textEditor/TextEditorProps';
import type { RendererProps } from '../../frame/fieldContract';

/** The settings of an editor that a field may have, beside whether it is read-only. */
export type EditorSettings<Name extends keyof TextEditorProps> = { readonly?: boolean } & Pick<
  TextEditorProps,
  Name
>;

/** What a field says to its editor. */
export function readEditor<Settings extends { readonly?: boolean }>({
  input,
  settings: { readonly, ...settings },
}: RendererProps<string, Settings>): TextEditorProps {
  return {
    // Those that are missing have to stay away, or they turn off what is on by itself.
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
