import { localize } from '@tovu/i18n';
import { StyledButton } from '../../components/buttons/StyledButton';
import { ActionsPopoverSeparator } from '../../components/popovers/menus/ActionsPopoverSeparator';
import type { MenuItem } from '../../components/popovers/menus/menuLevels';
import type { ExplorerExportSettings } from '../contract/explorerRecords';
import './texts';

/** What the service lets people do with a view, and in which kinds of files it leaves. */
export interface ExportSettings {
  exportable: boolean;
  exportTypes: ExplorerExportSettings['export_types'];
}

interface Entry {
  key: string;
  label: string;
  disabled?: boolean;
  buttonClasses?: string;
  onClick: () => void;
}

export const createEntry = (entry: Entry): MenuItem => ({
  component: StyledButton,
  props: { ...entry, noPresetStyles: true },
});

interface ExportEntries<Action extends string> {
  exportSettings: ExportSettings;
  /** Those that can be made here. */
  types: Readonly<Record<string, Action>>;
  isDisabled?: boolean;
  onAction: (action: Action | 'PRINT') => void;
}

/** Printing, and the kinds of files in the service's order. */
export function createExportEntries<Action extends string>({
  exportSettings: { exportable, exportTypes },
  types,
  isDisabled: disabled,
  onAction,
}: ExportEntries<Action>): MenuItem[] {
  if (!exportable) return [];
  const files = exportTypes.flatMap(({ type, display_name: label }) => {
    const action = Object.values(types).find((known) => known === type);
    return action
      ? createEntry({ key: type, label, disabled, onClick: () => onAction(action) })
      : [];
  });
  const print = createEntry({
    key: 'Print',
    label: localize('core.print'),
    disabled,
    onClick: () => onAction('PRINT'),
  });
  return [
    { component: ActionsPopoverSeparator, props: { key: 'second_separator' } },
    { props: { key: 'export', label: localize('core.export') }, children: [print, ...files] },
  ];
}
