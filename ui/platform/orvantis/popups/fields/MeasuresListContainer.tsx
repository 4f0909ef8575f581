/*
 * Lists the measures that can be inserted into a formula, with a search and a choice of
 * aggregation for each. The list is filtered by kind, ordered by `buildFieldsTree`, narrowed by
 * the search and then cut by `useFirstRows`. A chosen aggregation is kept in this component by
 * unique name and doesn't change the table. It replaces the measure's own aggregation in the row's
 * label, in the menu and in the measure handed to `onSetMeasure`.
 */
import { localize } from '@tovu/i18n';
import { type MouseEvent, memo, useMemo, useState } from 'react';
import { IconButton } from '../../../components/buttons/IconButton';
import { StyledButton } from '../../../components/buttons/StyledButton';
import { RealTimeSearchInput } from '../../../components/formControls/search/RealTimeSearchInput';
import { useEvent } from '../../../core/react/hooks/commonHooks';
import { joinLabel } from '../../../core/text/punctuation';
import { containsIgnoreCase } from '../../../core/text/stringUtils';
import type { TableFieldDescription } from '../../contract/TableApi';
import { AGGREGATION_CAPTIONS } from '../../rules/aggregationCaptions';
import { isCalculated } from '../../rules/measureUtils';
import { buildFieldsTree } from './fieldsTree';
import { useFirstRows } from './useFirstRows';
import { useOneTabStop } from './useOneTabStop';
import { useSharedMenu } from './useSharedMenu';
import './texts';

/**
 * The list doesn't build the text for the formula itself: it hands over the measure, and the
 * caller writes the reference.
 */
interface MeasuresListProps {
  allMeasures: readonly TableFieldDescription[];
  /** The name of the metric that is being edited, which can't refer to itself. */
  editedName?: string;
  /** Called when the user clicks a metric to insert it into the formula, with its selected aggregation. */
  onSetMeasure: (measure: TableFieldDescription) => void;
}

/** Returns a text such as "Hours (Sum)". */
export const getMeasureLabel = ({ name, aggregation = 'none' }: TableFieldDescription) =>
  `${name} (${AGGREGATION_CAPTIONS[aggregation]?.caption ?? aggregation})`;

/** The fields and metrics that a formula can use. A date's year, month and day are missing. */
export function MeasuresListContainer({
  allMeasures,
  editedName,
  onSetMeasure,
}: MeasuresListProps) {
  const [search, setSearch] = useState('');
  // Has entries only for measures whose aggregation the user has changed here. The others fall
  // back to the aggregation from the table.
  const [chosen, setChosen] = useState<Readonly<Record<string, string>>>({});
  const { openMenu, menu } = useSharedMenu();
  const tabStop = useOneTabStop<HTMLUListElement>();
  // Drops the edited metric, and fields without an aggregation unless they are calculated.
  // Ordinary fields come first and calculated metrics last. Typing in the search doesn't repeat
  // this work, as it isn't among the dependencies.
  const measures = useMemo(() => {
    const { fields, calculated } = buildFieldsTree(
      allMeasures.filter(
        (field) =>
          field.uniqueName !== editedName &&
          (isCalculated(field) || field.aggregation !== undefined),
      ),
    );
    return [...fields, ...calculated];
  }, [allMeasures, editedName]);

  // The search runs over all measures before `useFirstRows` gets them, so a match far down the
  // list is found too.
  const shown = useFirstRows(measures.filter(({ name }) => containsIgnoreCase(name, search)));

  // Receives the row's copy of the measure, which already has the chosen aggregation, so the menu
  // marks the user's choice. Choosing adds an entry to `chosen` and keeps those of other measures.
  const openAggregations = useEvent((event: MouseEvent, measure: TableFieldDescription) => {
    // Two parallel arrays: the caption at index 2 belongs to the aggregation at index 2. Where a
    // caption is missing, the aggregation's own name is shown.
    const { uniqueName, availableAggregations = [], availableAggregationsCaptions = [] } = measure;
    openMenu(
      event,
      localize('insights_explorer.tooltips.selectAggregation'),
      availableAggregations.map((aggregation, index) => (
        <StyledButton
          key={aggregation}
          noPresetStyles
          className={aggregation === measure.aggregation ? 'selected' : undefined}
          label={availableAggregationsCaptions[index] ?? aggregation}
          onClick={() => setChosen((old) => ({ ...old, [uniqueName]: aggregation }))}
        />
      )),
    );
  });
  return (
    <div className="c-measures">
      <RealTimeSearchInput
        placeholder={localize('core.search')}
        modifiers="m-no-max-width"
        debounce={0}
        onSearch={(text) => setSearch(text.trim())}
      />
      <ul {...tabStop} className="c-measures-list" aria-label={localize('reports.metrics')}>
        {shown.map((measure) => (
          <MeasureRow
            key={measure.uniqueName}
            measure={measure}
            aggregation={chosen[measure.uniqueName] ?? measure.aggregation}
            onSetMeasure={onSetMeasure}
            onOpenAggregations={openAggregations}
          />
        ))}
        {!shown.length && (
          <li className="c-fields-area__hint">{localize('core.searchNoResultsParams')}</li>
        )}
      </ul>
      {menu}
    </div>
  );
}

interface MeasureRowProps extends Pick<MeasuresListProps, 'onSetMeasure'> {
  measure: TableFieldDescription;
  /**
   * Passed apart from the measure on purpose of comparison: a merged object would be new on each
   * render, and the memoized row would then never be skipped.
   */
  aggregation?: string;
  onOpenAggregations: (event: MouseEvent, measure: TableFieldDescription) => void;
}

/**
 * Memoized, so choosing an aggregation or typing in the search needn't render each row again. That
 * holds as long as the measure and both handlers keep their identity. Calculated metrics get no
 * aggregation button.
 */
const MeasureRow = memo(function MeasureRow({
  measure: field,
  aggregation,
  onSetMeasure,
  onOpenAggregations,
}: MeasureRowProps) {
  // A copy, so the shared field description stays as it is. If Hours has "sum" and the user chose
  // "average", a click inserts Hours with "average".
  const measure = { ...field, aggregation };
  // Built from the copy, so it shows the chosen aggregation. An undefined one is treated as
  // "none".
  const label = getMeasureLabel(measure);
  return (
    <li className="c-measures-list-item">
      <button
        type="button"
        className="c-measures-list-item__field-label"
        title={label}
        onClick={() => onSetMeasure(measure)}
      >
        {label}
      </button>
      {!isCalculated(measure) && (
        <IconButton
          iconName="icon-value"
          modifiers="m-small-icon"
          aria-haspopup="menu"
          ariaLabel={joinLabel(
            localize('insights_explorer.tooltips.selectAggregation'),
            field.name,
          )}
          title={localize('insights_explorer.tooltips.selectAggregation')}
          onClick={(event) => onOpenAggregations(event, measure)}
        />
      )}
    </li>
  );
});
