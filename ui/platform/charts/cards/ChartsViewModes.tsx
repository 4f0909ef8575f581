/*
 * Turns a table of modes into toggle buttons, of which the one that matches the given mode is
 * shown as pressed. It keeps no state: a click only reports the mode, and the parent has to pass
 * it back for the buttons to change.
 */
import { localize } from '@tovu/i18n';
import { IconButton } from '../../components/buttons/IconButton';
import { ChartsViewMode } from './ChartsViewMode';
import '../texts';

/**
 * Holds text keys, not texts: they are looked up at each render.
 */
const MODES = [
  {
    mode: ChartsViewMode.LIST,
    iconName: 'icon-list-view',
    key: 'reports.listView',
    trackingId: 'c70d05e4-9681-41f2-a426-c89f0d11cfa3',
  },
  {
    mode: ChartsViewMode.GRID,
    iconName: 'icon-grid-view',
    key: 'reports.gridView',
    trackingId: 'bc3aa133-5fb7-4d4a-b03f-50a0eef499e9',
  },
];

interface ChartsViewModesProps {
  chartsViewMode: ChartsViewMode;
  /**
   * Also called for a click on the mode that is already active.
   */
  onViewModeChange: (mode: ChartsViewMode) => void;
}

/** Lets the user show charts as a list or as a grid. */
export const ChartsViewModes = ({ chartsViewMode, onViewModeChange }: ChartsViewModesProps) =>
  MODES.map(({ mode, iconName, key, trackingId }) => (
    <IconButton
      key={mode}
      iconName={iconName}
      trackingId={trackingId}
      ariaLabel={localize(key)}
      title={localize(key)}
      aria-pressed={chartsViewMode === mode}
      modifiers={chartsViewMode === mode ? 'm-active' : undefined}
      onClick={() => onViewModeChange(mode)}
    />
  ));
