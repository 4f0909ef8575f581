import { localize } from '@tovu/i18n';
import type { MouseEvent } from 'react';
import { StyledButton } from '../../../components/buttons/StyledButton';
import { Spinner } from '../../../components/display/Spinner';
import type { MenuItem } from '../../../components/popovers/menus/menuLevels';
import type { SavedReportSetting } from '../../../services/reports/reportViewRecords';
import { getSettingsGroup, SettingsGroup } from '../../model/savedSettingRights';
import { createSeparator } from '../actions/reportActions';
import '../texts';

/** How many saved views the menu of a report's views shows, and how many each of its submenus. */
const GROUP_SIZE = 5;

export interface SavedViewsProps {
  allSettings: readonly SavedReportSetting[];
  /** The reasons why the saved views couldn't be loaded. */
  failure?: readonly string[];
  onLoad: () => void;
  onChange: (settingsId: number) => void;
  onShowManageViewsPopup?: (group: SettingsGroup) => void;
  /** Returns the menu entry that saves the current state of the report as a new view. */
  buildSaveAs?: () => MenuItem | undefined;
}

/**
 * The menu's entries: the first saved views, submenus with the shared and the user's own views, and "save
 * as".
 */
export function buildSavedViewItems(props: SavedViewsProps): MenuItem[] {
  const { allSettings, failure, onLoad, buildSaveAs } = props;
  if (failure) {
    const label = localize('actions.tryAgain');
    const onClick = (event: MouseEvent) => {
      // Keeps the menu open, since it will show the loaded views.
      event.stopPropagation();
      onLoad();
    };
    return [
      createSeparator(failure.join(' ')),
      { component: StyledButton, props: { key: 'tryAgain', label, onClick, noPresetStyles: true } },
    ];
  }
  if (allSettings.length === 0) return [{ component: Spinner, props: { key: 'load', size: 2 } }];
  const groups = [
    ...buildGroup(SettingsGroup.SHARED, localize('reports.sharedViews'), props),
    ...buildGroup(SettingsGroup.MY, localize('reports.mySavedViews'), props),
  ];
  const saveAs = buildSaveAs?.();
  return [
    ...allSettings.slice(0, GROUP_SIZE).map((view) => buildView(view, props)),
    ...(groups.length ? [createSeparator(), ...groups] : []),
    ...(saveAs ? [createSeparator(), saveAs] : []),
  ];
}

function buildGroup(group: SettingsGroup, label: string, props: SavedViewsProps): MenuItem[] {
  const { allSettings, onShowManageViewsPopup } = props;
  const views = allSettings.filter((view) => getSettingsGroup(view) === group);
  if (views.length === 0) return [];
  const more = {
    component: StyledButton,
    props: {
      key: 'more',
      label: `${localize('reports.more')}...`,
      noPresetStyles: true,
      onClick: () => onShowManageViewsPopup?.(group),
    },
  };
  const hasMore = views.length > GROUP_SIZE && onShowManageViewsPopup;
  const shown = hasMore ? views.slice(0, GROUP_SIZE) : views;
  const children = [...shown.map((view) => buildView(view, props)), ...(hasMore ? [more] : [])];
  return [{ props: { key: group, label }, children }];
}

const buildView = (
  { id, name, isSelected, default: isDefault }: SavedReportSetting,
  { onChange }: SavedViewsProps,
): MenuItem => ({
  component: StyledButton,
  props: {
    key: String(id),
    noPresetStyles: true,
    buttonClasses: isSelected ? 'selected' : '',
    children: (
      <span>
        {name}
        {isDefault && <span className="default"> ({localize('reports.default')})</span>}
      </span>
    ),
    onClick: isSelected ? undefined : () => onChange(id),
  },
});
