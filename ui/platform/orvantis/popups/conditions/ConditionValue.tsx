/*
 * Shows one rule for conditional formatting as a list item: a metric, its condition with up to two
 * values, the format, and a menu to move or delete the rule. No edits are stored here. Each input
 * builds a changed copy of the row or format and passes it up to `onChange`, and the new state
 * comes back through the props. Colours take a detour through a popup, whose result ends in the
 * same `onChange`.
 */
import { localize } from '@tovu/i18n';
import { StyledButton } from '../../../components/buttons/StyledButton';
import { ContextBaseInputFullWidth } from '../../../components/formControls/baseInput/inputWidthContext';
import { ActionsPopover } from '../../../components/popovers/menus/ActionsPopover';
import { ViewPopupService } from '../../../components/popups/ViewPopupService';
import { SelectUnified } from '../../../components/selection/SelectUnified';
import { joinLabel } from '../../../core/text/punctuation';
import type { PivotCondition } from '../../contract/tableRecords';
import { ValueInputComponent } from '../../controls/ValueInputComponent';
import { getConditionLabel } from '../../rules/filterConditions';
import {
  ColorPalettePickerPopupContainer,
  type ColorPaletteProps,
} from './ColorPalettePickerPopupContainer';
import { FORMAT_CONDITIONS, type FormatConditionId } from './conditionFormulas';
import { type ConditionMetric, findConditionMetric } from './conditionMetrics';
import {
  type ConditionRow,
  changeCondition,
  changeStored,
  DEFAULT_COLORS,
  FONT_FAMILIES,
  FONT_SIZES,
} from './conditionRows';
import './texts';

interface ConditionValueProps {
  row: ConditionRow;
  metrics: readonly ConditionMetric[];
  /**
   * Starts at 0. The name of the rule shows it plus 1, and the first rule can't move up.
   */
  index: number;
  isLast: boolean;
  onChange: (row: ConditionRow) => void;
  onMove: (step: -1 | 1) => void;
  onDelete: () => void;
}

/** The inputs for one formatting rule: the cells to which it applies, and their format. */
export function ConditionValue({
  row,
  metrics,
  index,
  isLast,
  onChange,
  onMove,
  onDelete,
}: ConditionValueProps) {
  // Labels both the group of inputs and the menu button, so that screen readers can tell apart the
  // same controls of several rules.
  const name = localize('insights_explorer.conditions.rule', { place: index + 1 });
  return (
    <li className="c-condition" data-condition={row.key}>
      {/* biome-ignore lint/a11y/useSemanticElements: a fieldset can't be laid out as a grid in all browsers. */}
      <div role="group" aria-label={name} className="c-condition__fields">
        <ContextBaseInputFullWidth>
          <MetricFields row={row} metrics={metrics} onChange={onChange} />
          <FormatFields
            format={row.stored.format ?? {}}
            onChange={(format) => onChange(changeStored(row, { format }))}
          />
        </ContextBaseInputFullWidth>
      </div>
      <div data-condition-menu={row.key}>
        <ActionsPopover
          iconClasses="icon-more-actions"
          ariaLabel={joinLabel(localize('core.moreActions'), name)}
        >
          <StyledButton
            label={localize('core.moveUp')}
            disabled={index === 0}
            onClick={() => onMove(-1)}
          />
          <StyledButton
            label={localize('core.moveDown')}
            disabled={isLast}
            onClick={() => onMove(1)}
          />
          <StyledButton label={localize('core.delete')} onClick={onDelete} />
        </ActionsPopover>
      </div>
    </li>
  );
}

/**
 * Stands for a rule without a condition from the list. It exists just in the select and is never
 * passed to `changeCondition`.
 */
const OWN_FORMULA = 'formula';

/**
 * The inputs that decide which cells are formatted. A row without a `condition` shows the entry
 * for an own formula, and no inputs for values.
 */
function MetricFields({
  row,
  metrics,
  onChange,
}: Pick<ConditionValueProps, 'row' | 'metrics' | 'onChange'>) {
  const { stored, condition, values } = row;
  // Can be `undefined` if no metric matches the stored rule. The select then has no value, and the
  // value inputs get neither a data type nor format settings.
  const metric = findConditionMetric(metrics, stored);
  const conditions = FORMAT_CONDITIONS.map((id) => ({ value: id, label: getConditionLabel(id) }));
  const ownFormula = {
    value: OWN_FORMULA,
    label: localize('insights_explorer.conditions.ownFormula'),
  };
  // Replaces one of the two values and keeps the other. With 10 and 20, entering 30 at place 1
  // gives 10 and 30.
  const renderValue = (place: 0 | 1, label: string) => (
    <ValueInputComponent
      dataType={metric?.dataType}
      formatSettings={metric?.formatSettings}
      condition={condition}
      isFixedFraction={false}
      name={`input-${place}`}
      ariaLabel={localize(label)}
      value={values[place]}
      onChange={(value) =>
        onChange({ ...row, values: place ? [values[0], value] : [value, values[1]] })
      }
    />
  );
  // An own formula is offered just as long as the rule has one, so it can't be selected again
  // after a switch to a listed condition. `is_null` needs no value, `between` needs two, and the
  // others need one.
  return (
    <div className="c-condition__metric">
      <SelectUnified
        label={localize('reports.metricS')}
        options={metrics}
        value={metric?.value}
        onChange={(value) => {
          // The select returns the value of an option, but the rule stores the name and
          // aggregation of its measure, so these are looked up.
          const { uniqueName = '', aggregation } =
            metrics.find((one) => one.value === value)?.measure ?? {};
          onChange(changeStored(row, { measure: uniqueName, aggregation }));
        }}
      />
      <SelectUnified
        label={localize('core.condition')}
        options={condition ? conditions : [ownFormula, ...conditions]}
        value={condition ?? OWN_FORMULA}
        onChange={(id) =>
          id !== OWN_FORMULA && onChange(changeCondition(row, id as FormatConditionId))
        }
      />
      {condition && condition !== 'is_null' && renderValue(0, 'core.value')}
      {condition === 'between' &&
        renderValue(1, 'reports.pivotPopups.conditionalFormatting.secondValue')}
    </div>
  );
}

/**
 * Fonts and sizes serve as their own labels, without translation.
 */
const toOptions = (values: readonly string[]) => values.map((value) => ({ value, label: value }));

interface FormatFieldsProps {
  format: PivotCondition['format'];
  onChange: (format: PivotCondition['format']) => void;
}

/**
 * The inputs for the look of matching cells. Each change spreads the old format first, so the
 * other settings are kept.
 */
function FormatFields({ format, onChange }: FormatFieldsProps) {
  // The defaults fill in missing colours for the button and the popup. They aren't part of the
  // stored format, so the preview beside the button is shown without them.
  const { color = DEFAULT_COLORS.color, backgroundColor = DEFAULT_COLORS.backgroundColor } = format;
  const colorLabel = localize('reports.pivotPopups.colorPalettePickerPopup.textColor');
  // The font and the size may be empty only while none is set. Once chosen, they can be changed
  // but not cleared.
  return (
    <div className="c-condition__format">
      <SelectUnified
        label={localize('editor.Font Family')}
        options={toOptions(FONT_FAMILIES)}
        allowEmpty={!format.fontFamily}
        value={format.fontFamily}
        onChange={(fontFamily) => onChange({ ...format, fontFamily })}
      />
      <SelectUnified
        label={localize('reports.fontSize')}
        options={toOptions(FONT_SIZES)}
        allowEmpty={!format.fontSize}
        value={format.fontSize}
        onChange={(fontSize) => onChange({ ...format, fontSize })}
      />
      <button
        type="button"
        className="c-condition__colors"
        style={{ color, backgroundColor }}
        aria-label={colorLabel}
        title={colorLabel}
        onClick={() =>
          openColorPalette({
            color,
            backgroundColor,
            // Both colours are written together. If just the text colour was picked, the
            // background is stored as well, even if it was a default until then.
            onUpdate: (colors) => onChange({ ...format, ...colors }),
          })
        }
      >
        A
      </button>
      <span className="c-condition__preview" style={format}>
        {localize('reports.pivotPopups.conditionalFormatting.previewText')}
      </span>
    </div>
  );
}

/** Opens the popup for the colour and the background of a text. */
const openColorPalette = (props: ColorPaletteProps) =>
  ViewPopupService.showPopup({
    baseId: 'color_palette_picker',
    componentElement: <ColorPalettePickerPopupContainer {...props} />,
  });
