/*
 * Lets the user name a formula and stores it in the table as a calculated metric. The measures and
 * the stored metric are read once on opening, and edits stay in `state` until `save` writes them
 * through `popup.apply`. Clicks in the measures list and on the math buttons both end in `insert`,
 * which works on the textarea. `checkFormula` serves three places: the warning, the form's
 * validation, and the cursor position after a failed save. Saving first has the whole form
 * validated, and the table is called only if the result is valid.
 */
import { localize } from '@tovu/i18n';
import { useMemo, useRef, useState } from 'react';
import { StyledButton } from '../../../components/buttons/StyledButton';
import { ContextBaseInputFullWidth } from '../../../components/formControls/baseInput/inputWidthContext';
import {
  FormControl,
  type FormControlHandle,
} from '../../../components/formControls/control/FormControl';
import { TextAreaUnifiedControl } from '../../../components/formControls/inputs/TextAreaUnifiedControl';
import { TextInputControl } from '../../../components/formControls/inputs/TextInputControl';
import { InlineMessages } from '../../../components/messages/InlineMessages';
import { Modal } from '../../../components/modals/Modal';
import { EditedPopupButtons } from '../../../components/popups/EditedPopupButtons';
import { EditedPopupReasons } from '../../../components/popups/EditedPopupReasons';
import { POPUP_WIDTH, PopupWrapper } from '../../../components/popups/PopupWrapper';
import { type EditedPopupProps, useEditedPopup } from '../../../components/popups/useEditedPopup';
import { CheckBox } from '../../../components/selection/CheckBox';
import { useEvent } from '../../../core/react/hooks/commonHooks';
import type { TableApi } from '../../contract/TableApi';
import { findByUniqueName } from '../../rules/exploreUtils';
import { checkFormula } from './checkFormula';
import { FORMULA_SNIPPETS, insertPiece, writeReference } from './formulaPieces';
import { MeasuresListContainer } from './MeasuresListContainer';
import '../../../core/text/texts';
import './CalculatedMetric.css';
import './texts';

const CALCULATED_METRIC_PREFIX = 'CalculatedMetric';
/**
 * The suffix is the current time in milliseconds, so names differ unless two are created within
 * the same millisecond. An edited metric keeps its old name and doesn't come here.
 */
const createCalculatedMetricUniqueName = () => `${CALCULATED_METRIC_PREFIX}-${Date.now()}`;

export interface CalculatedMetricProps {
  /**
   * Both the source of the measures and the target of the changes: `save` and `remove` call it
   * directly.
   */
  tableApi: TableApi;
  /** The name of the metric to edit. Without a name, a new metric is created. */
  uniqueName?: string;
}

/** Creates or edits a calculated metric. The table changes as soon as the user applies the metric. */
export function CalculatedMetricPopupContainer({
  tableApi,
  uniqueName,
  ...popupProps
}: CalculatedMetricProps & EditedPopupProps) {
  // The initializer runs for the first render, so the list stays the same while the popup is open,
  // even if the table changes meanwhile.
  const [allMeasures] = useState(() => tableApi.getAllMeasures());
  // The metric's full record from the report. It stays undefined for a new metric, and `save` then
  // has nothing to carry over.
  const [stored] = useState(() =>
    uniqueName === undefined
      ? undefined
      : findByUniqueName(tableApi.getReport().slice.measures ?? [], uniqueName),
  );
  // The values at opening, which later serve as the baseline for `isChanged`. The name comes from
  // the stored caption, else from the table's list of measures, else it is empty. A stored formula
  // that isn't a string counts as empty.
  const [opened] = useState(() => ({
    name: stored?.caption ?? findByUniqueName(allMeasures, uniqueName)?.name ?? '',
    formula: typeof stored?.formula === 'string' ? stored.formula : '',
    individual: stored?.individual ?? false,
  }));
  const [state, setState] = useState(opened);
  // Set by the first attempt to save and not reset, so errors stay hidden while the user first
  // fills in the form and are displayed from then on.
  const [isSubmitted, setIsSubmitted] = useState(false);
  const form = useRef<FormControlHandle>(null);
  // Shared by `insert`, which writes at this element, and by `save`, which moves its cursor. It is
  // null until the textarea is mounted.
  const formulaField = useRef<HTMLTextAreaElement>(null);
  const { name, formula, individual } = state;
  // Compares with the opening values, not with the previous ones. Typing a letter and deleting it
  // again therefore leaves the popup unchanged.
  const isChanged =
    name !== opened.name || formula !== opened.formula || individual !== opened.individual;
  const popup = useEditedPopup(popupProps, isChanged);
  // Only the warning is taken here, as errors reach the user through `validateFormula`. A warning
  // is displayed but doesn't make the form invalid, so such a formula can still be saved.
  const { warning } = useMemo(
    () => checkFormula(formula, tableApi, uniqueName),
    [formula, tableApi, uniqueName],
  );

  // Merges into the latest state rather than the rendered one, so two changes in the same event
  // don't overwrite each other.
  const change = (changes: Partial<typeof opened>) => setState((old) => ({ ...old, ...changes }));
  // Goes to the textarea element instead of calling `change`. The `formula` in the state is
  // updated only by the control's `onChange`, so an insertion has to be noticed there to be saved.
  const insert = useEvent((piece: string) => {
    if (formulaField.current) insertPiece(formulaField.current, piece);
  });
  // Translates the result of `checkFormula` to what the form expects: an array with one message,
  // or null if there is no error. A missing text is checked as an empty formula. The error's
  // position is lost here, which is why `save` checks again.
  const validateFormula = useEvent((text?: string | null) => {
    const { error } = checkFormula(text ?? '', tableApi, uniqueName);
    return error ? [error.message] : null;
  });
  const save = () => {
    setIsSubmitted(true);
    // The outcome arrives in a callback, so everything that depends on it, including the focus,
    // has to happen inside.
    form.current?.validate(({ valid }) => {
      if (valid) {
        popup.apply(() => {
          // An edited metric without changes leaves the table alone, though the popup's apply has
          // still run. A new metric is always written, as it isn't in the table yet.
          if (uniqueName !== undefined && !isChanged) return;
          const names = { caption: name, grandTotalCaption: name, name };
          // The order of the spreads matters: `stored` comes first, so its other properties
          // survive, and the edited values after it win. The same call serves new and edited
          // metrics, and passing the old `uniqueName` is what ties an edit to its metric.
          tableApi.addCalculatedMeasure({
            ...stored,
            ...names,
            uniqueName: uniqueName ?? createCalculatedMetricUniqueName(),
            formula,
            individual,
          });
        });
        return;
      }
      // Must come before the comparison with `document.activeElement` below, which finds out
      // whether the focus landed in the formula or elsewhere, such as in the name.
      form.current?.focus(true);
      const { error } = checkFormula(formula, tableApi, uniqueName);
      // The cursor moves only if the formula has the focus, so an invalid name isn't left for it.
      // Equal start and end select nothing: with a position of 5, the cursor stands after the
      // fifth character.
      if (error && formulaField.current === document.activeElement) {
        formulaField.current?.setSelectionRange(error.position, error.position);
      }
    });
  };
  // Asks first, with the name from the opening, as an edited name that wasn't applied would be
  // unknown to the user elsewhere. The table changes only in `onOk`. The Delete button that leads
  // here is rendered only with a `uniqueName`.
  const remove = () =>
    Modal.confirm({
      title: localize('core.deleteValue', [opened.name]),
      content: localize('reports.deleteCalculatedMetricConfirmMessage'),
      okLabel: localize('core.yes'),
      onOk: () => popup.apply(() => tableApi.removeCalculatedMeasure(uniqueName ?? '')),
    });

  return (
    <PopupWrapper width={POPUP_WIDTH.NORMAL} onClose={popup.askToClose}>
      <PopupWrapper.Header title={localize('reports.pivotPopups.calculatedMetric.title')} />
      <PopupWrapper.Body>
        <EditedPopupReasons popup={popup} />
        <InlineMessages isIncludeMargin>
          <InlineMessages.Info onDismiss={() => {}}>
            {localize('reports.pivotPopups.calculatedMetric.message')}
          </InlineMessages.Info>
        </InlineMessages>
        <ContextBaseInputFullWidth>
          <FormControl
            ref={form}
            className="c-calculated-metric"
            displayErrors={isSubmitted}
            onSubmit={save}
          >
            <TextInputControl
              name="metricName"
              label={localize('reports.pivotPopups.calculatedMetric.metricName')}
              value={name}
              isRequired
              validate={validateName}
              onChange={(newName) => change({ name: newName })}
            />
            <MeasuresListContainer
              allMeasures={allMeasures}
              editedName={uniqueName}
              onSetMeasure={useEvent((measure) => insert(writeReference(measure)))}
            />
            <MathButtons onInsert={insert} />
            <TextAreaUnifiedControl
              name="formula"
              label={localize('core.formula')}
              value={formula}
              inputRef={formulaField}
              validate={validateFormula}
              hasWarning={Boolean(warning)}
              warnings={warning ? [warning] : null}
              isWarningIconShown
              onChange={(newFormula) => change({ formula: newFormula })}
            />
            <CheckBox
              label={localize('reports.pivotPopups.calculatedMetric.calculateIndividualMetrics')}
              checked={individual}
              onChange={(isIndividual) => change({ individual: isIndividual })}
            />
          </FormControl>
        </ContextBaseInputFullWidth>
      </PopupWrapper.Body>
      <PopupWrapper.Footer>
        {uniqueName !== undefined && (
          <StyledButton
            label={localize('actions.delete')}
            trackingId="3de0caf8-e813-4c2e-8b8a-dcdc711e64c2"
            onClick={remove}
          />
        )}
        <EditedPopupButtons
          popup={popup}
          cancelTrackingId="2807aa72-c668-4e61-ac01-77b4b9b3da21"
          applyTrackingId="6f52c964-926b-4a69-bfce-5d5b719ed6e2"
          onApply={save}
        />
      </PopupWrapper.Footer>
    </PopupWrapper>
  );
}

/**
 * Renders a button for each pair of label and inserted piece. The label is also the React key and
 * part of the tracking id, so labels in `FORMULA_SNIPPETS` have to be unique.
 */
const MathButtons = ({ onInsert }: { onInsert: (piece: string) => void }) => (
  <div className="c-math-buttons">
    {FORMULA_SNIPPETS.map(([label, piece]) => (
      <StyledButton
        key={label}
        noPresetStyles
        className="c-math-button"
        label={label}
        trackingId={`explorer-formula-${label}`}
        onClick={() => onInsert(piece)}
      />
    ))}
  </div>
);

/** Names mustn't contain markup, as they appear in exported files and on other pages. */
function validateName(
  name: string | null | undefined,
  props: object,
  validate: (name: string | null | undefined, props: object) => unknown,
) {
  const { body } = new DOMParser().parseFromString(name ?? '', 'text/html');
  return body.childElementCount
    ? [localize('core.validationErrors.securityError')]
    : (validate(name, props) as readonly string[] | null);
}
