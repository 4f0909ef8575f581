/*
 * Draws the choice between the basic and the advanced mode of a custom column, with help beside
 * it. The parent owns the mode: it comes in as `isAdvancedMode`, and a choice goes out through
 * `onToggleCustomColumnMode`. The limit on advanced columns blocks only the way into that mode,
 * not the way back.
 */
import { localize } from '@tovu/i18n';
import { ExternalLink } from '../../../components/links/ExternalLink';
import { ContextInfoWithTooltip } from '../../../components/popovers/tooltips/ContextInfoWithTooltip';
import { RadioButtonGroup } from '../../../components/selection/RadioButtonGroup';
import { CUSTOM_COLUMN_MODES, type CustomColumnMode } from '../../model/columns/customColumnNaming';
import './texts';

/**
 * Appended directly to the origin of the current page, so it has to start with a slash.
 */
const HELP_PATH =
  '/ta/documentation/Content/Topics/CrossProduct/RptChrtUG/033RptChrtUGCustomCol.htm';

export interface ColumnModeProps {
  isAdvancedMode: boolean;
  /**
   * Matters only while the column is basic.
   */
  canCreateNewAdvancedCustomColumn: boolean;
  advancedCustomColumnsLimitLabel: string;
  onToggleCustomColumnMode: (mode: CustomColumnMode) => void;
}

/** Selects whether the report can also sort, filter and group by a custom column. */
export function ColumnModeSwitch({
  isAdvancedMode,
  canCreateNewAdvancedCustomColumn,
  advancedCustomColumnsLimitLabel,
  onToggleCustomColumnMode,
}: ColumnModeProps) {
  const { BASIC, ADVANCED } = CUSTOM_COLUMN_MODES;
  // A basic column is locked when no further advanced one is allowed. An advanced column stays
  // switchable even then, because it already has its mode.
  const isDisabled = !isAdvancedMode && !canCreateNewAdvancedCustomColumn;
  // One element used twice: inside the tooltip and next to it.
  const help = (
    <ExternalLink link={window.location.origin + HELP_PATH} label={localize('actions.learnMore')} />
  );
  // `onChange` maps any value other than `ADVANCED` to `BASIC`, so the parent gets one of the two
  // modes. The limit label appears for an advanced column or a locked switch, where it explains
  // the lock; a basic column that can still switch doesn't show it.
  return (
    <div className="c-custom-column__mode">
      <RadioButtonGroup
        name="mode"
        label={localize('reports.columnMode')}
        value={isAdvancedMode ? ADVANCED : BASIC}
        isHorizontalAlignment
        isLeftAlignment
        isDisabled={isDisabled}
        onChange={(mode) => onToggleCustomColumnMode(mode === ADVANCED ? ADVANCED : BASIC)}
      >
        <RadioButtonGroup.RadioButton value={BASIC} label={localize('core.feedback.basic')} />
        <RadioButtonGroup.RadioButton
          value={ADVANCED}
          label={localize('reports.advancedColumnModeLabel')}
        />
      </RadioButtonGroup>
      <div className="c-custom-column__mode-help">
        <ContextInfoWithTooltip
          textTitle={localize('reports.columnMode')}
          text={
            <>
              <p>{localize('reports.basicModeTooltipText')}</p>
              <p>{localize('reports.advancedModeTooltipText')}</p>
              {help}
            </>
          }
          trackingId="68ee5cf7-a72b-4fe8-a92a-c9e52164bb95"
        />
        {(isAdvancedMode || isDisabled) && advancedCustomColumnsLimitLabel && (
          <span className="c-custom-column__column-limit-label">
            {advancedCustomColumnsLimitLabel}
          </span>
        )}
        {help}
      </div>
    </div>
  );
}
