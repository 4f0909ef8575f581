import { localize } from '@tovu/i18n';
import { StyledButton } from '../../components/buttons/StyledButton';
import { ActionsPopoverSeparator } from '../../components/popovers/menus/ActionsPopoverSeparator';
import type { MenuItem } from '../../components/popovers/menus/menuLevels';
import type { ExplorerExportSettings } from '../contract/explorerRecords';
import './texts';

/** Whether the service allows exports of a view, and to which file types. */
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
  /** The file types in which the menu's table or chart can be exported. */
  types: Readonly<Record<string, Action>>;
  isDisabled?: boolean;
  onAction: (action: Action | 'PRINT') => void;
}

/** The menu items for printing and for exports, with the file types in the service's order. */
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
