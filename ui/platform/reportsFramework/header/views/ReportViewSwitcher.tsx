/*
 * Draws the menus for a report's related reports and saved views, and loads the saved ones when
 * they are needed. The related reports come from the navigation structure in the report's state,
 * the saved views from `useSavedViews`. Opening a menu with saved views calls `onOpen`, which
 * starts loading as long as no view is known. The views themselves are read from the report's
 * state, while `answer` just records how the last loading ended.
 */
import { localize } from '@tovu/i18n';
import { useState } from 'react';
import { MenuPopover } from '../../../components/popovers/menus/MenuPopover';
import type { MenuItem } from '../../../components/popovers/menus/menuLevels';
import { classNames } from '../../../core/dom/domUtils';
import { explainFailure } from '../../../core/http/explainFailure';
import { joinLabel } from '../../../core/text/punctuation';
import { useOwnedReport, useReport, useReportFrame } from '../../api/useReport';
import { postProcessSavedSettings } from '../../model/changes/viewChanges';
import type { ReportNavigationView } from '../../model/reportRecords';
import { ReportSize } from '../../model/reportSizes';
import type { SettingsGroup } from '../../model/savedSettingRights';
import { saveAsAction } from '../actions/saveActions';
import { showManageViewsPopup } from '../showManageViewsPopup';
import { ReportCombinedSettingsMenu } from './ReportCombinedSettingsMenu';
import { ReportSavedSettingsMenu } from './ReportSavedSettingsMenu';
import { buildRelatedViewItems, getSelectedView } from './relatedViews';
import { buildSavedViewItems } from './savedViewItems';
import { getSwitcherButtonClasses } from './switcherButton';
import { VIEW_SWITCHER_WIDTH_MODIFIERS, type ViewSwitcherWidth } from './viewSwitcherWidth';
import '../texts';
import './ReportViewSwitcher.css';

interface ReportViewSwitcherProps {
  size?: ViewSwitcherWidth;
  reportSize?: ReportSize;
  isCompactButtons?: boolean;
  /**
   * Called for a related report other than the selected one. Saved views are opened through the
   * report's actions instead.
   */
  onViewChange?: (view: ReportNavigationView) => void;
}

/** Opens related reports and saved views. If there are several menus, they are combined into one. */
export function ReportViewSwitcher({
  size,
  reportSize,
  isCompactButtons,
  onViewChange,
}: ReportViewSwitcherProps) {
  const { isDisplaySavedViewsSwitcher: hasSaved, isDisplayViewSubViewSwitcher } = useReportFrame();
  const navigationStructure = useReport((state) => state.navigationStructure);
  const saved = useSavedViews();
  // If the frame doesn't want this switcher, both families below are empty, whatever the state
  // contains.
  const related = isDisplayViewSubViewSwitcher ? navigationStructure : undefined;
  const families = [
    { variant: 'sub', label: localize('reports.data'), views: related?.subViews ?? [] },
    { variant: 'main', label: localize('reports.viewBy'), views: related?.views ?? [] },
  ] as const;
  const shown = families.filter(({ views }) => views.length > 0);
  // The saved views count as one more menu. One family with them makes 2 and is folded; one family
  // without them makes 1 and keeps its own menu.
  const isFolded = shown.length + Number(hasSaved) > 1;

  const hasLabel = hasRoomForLabel(reportSize);
  // Leaves out the name of the saved view if the frame doesn't offer saved views.
  const describe = (head: string) => joinLabel(head, hasSaved ? saved.shownName : undefined);
  const shownLabel = describe(localize('reports.shownView'));

  // Each family becomes a submenu, in the same order as the separate menus. The `subLabel` tells
  // what is selected before the submenu is opened, and the entries prefer short labels here.
  const buildFolded = (): MenuItem[] => [
    ...shown.map(({ label, views }) => ({
      props: { key: label, label, subLabel: getSelectedView(views)?.shortLabel },
      children: buildRelatedViewItems(views, (view) => view.shortLabel || view.label, onViewChange),
    })),
    ...(hasSaved
      ? [
          {
            props: { key: 'saved', label: localize('core.saved'), subLabel: saved.shownName },
            children: buildSavedViewItems(saved),
          },
        ]
      : []),
  ];
  return (
    <div
      className={classNames('c-report-view-switcher', size && VIEW_SWITCHER_WIDTH_MODIFIERS[size])}
      data-test="ReportsFrameworkViewSwitcher"
    >
      {isFolded ? (
        <div className="c-report-view-switcher__dropdown">
          <MenuPopover
            menuItems={buildFolded}
            onOpen={saved.onOpen}
            dropdownClasses="m-no-wrap"
            isCapitalizeItems={false}
            iconClasses="icon-field-dpd"
            label={hasSaved && saved.shownName && !hasLabel ? saved.shownName : shownLabel}
            ariaLabel={describe(localize('reports.currentView'))}
            isUseAriaLabelForTitle={false}
            buttonClasses={`m-no-wrap ${getSwitcherButtonClasses(isCompactButtons)}`}
          />
        </div>
      ) : (
        <>
          {shown.map(({ variant, label, views }) => (
            <ReportSavedSettingsMenu
              key={variant}
              availableViews={views}
              onViewChange={onViewChange}
              variant={variant}
              label={label}
              isCompactButtons={isCompactButtons}
            />
          ))}
          {hasSaved && (
            <ReportCombinedSettingsMenu
              {...saved}
              isCompactButtons={isCompactButtons}
              isShowLabel={hasLabel}
            />
          )}
        </>
      )}
    </div>
  );
}

/**
 * A size that isn't known yet counts as too narrow.
 */
const hasRoomForLabel = (size?: ReportSize) => size === ReportSize.LARGE;

/** The saved views of a report. They load when the menu opens, unless the report knows them already. */
function useSavedViews() {
  const report = useOwnedReport();
  const {
    id,
    name = '',
    savedSettings: listed,
  } = useReport(({ settingsId, name, savedSettings }) => ({ id: settingsId, name, savedSettings }));
  // Derived at each render, so a change of the current view counts without loading the list again.
  const savedSettings = postProcessSavedSettings({ savedSettings: listed, settingsId: id });
  // `undefined` before and during loading, `{}` after a success, and an object with `failure`
  // after an error.
  const [answer, setAnswer] = useState<{ failure?: readonly string[] }>();
  const onLoad = async () => {
    // Forgets an earlier failure, so that another try shows the spinner instead of the old
    // message.
    setAnswer(undefined);
    try {
      await report.actions.onSavedSettingsListUpdated();
      // From now on an empty list means that there are no saved views, so the menu shows the
      // current view and no longer the spinner.
      setAnswer({});
    } catch (error) {
      console.error('The saved views could not be listed.', error);
      // The menu shows these reasons with an entry to try again, which calls `onLoad` once more.
      setAnswer({ failure: explainFailure(error) });
    }
  };
  // If the list of saved views is empty, the menu contains only the current view.
  const shown = { id, name, isSelected: true, access: {} };
  // A failure matters just while this is true: views that are already known stay in the menu even
  // if a later loading fails.
  const isEmpty = savedSettings.length === 0;
  return {
    allSettings: isEmpty && answer && !answer.failure ? [shown] : savedSettings,
    failure: isEmpty ? answer?.failure : undefined,
    shownName: savedSettings.find(({ isSelected }) => isSelected)?.name || name,
    onLoad,
    onOpen: () => {
      // If loading found no views, the list is still empty, so the next opening asks again.
      if (isEmpty) void onLoad();
    },
    // Opens the view. The rejection is ignored if the user stays because of unsaved changes.
    onChange: (settingsId: number) =>
      void report.actions.onOpenSavedSettingsById(settingsId).catch(() => {}),
    onShowManageViewsPopup: (group: SettingsGroup) => showManageViewsPopup(report, group),
    // Built when the menu's entries are, so it fits the report's state at that time.
    buildSaveAs: () => saveAsAction.buildItem(report),
  };
}
