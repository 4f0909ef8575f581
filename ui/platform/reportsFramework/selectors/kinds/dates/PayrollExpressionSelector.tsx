/*
 * Turns two date expressions into a range of days and stores both the expressions and the days.
 * PayrollExpressionSelector evaluates the stored expressions and caches the results by their text;
 * ExpressionRange appears only when both ends have an entry in that cache. Changes come from a
 * popup or a delete dialog and go through `store` to `report`, which checks the whole range and
 * sends it to the parent. A newly applied expression must enter the cache before it is stored, as
 * otherwise the fields would give way to the loading state.
 */
import { localize } from '@tovu/i18n';
import { useCallback, useEffect, useState } from 'react';
import { IconButton } from '../../../../components/buttons/IconButton';
import { transformDateExpression } from '../../../../components/expressions/DateExpressionTransformer';
import { ExpressionLabel } from '../../../../components/expressions/ExpressionLabel';
import { Modal } from '../../../../components/modals/Modal';
import { ViewPopupService } from '../../../../components/popups/ViewPopupService';
import { toDay } from '../../../../core/dates/days';
import { explainFailure } from '../../../../core/http/explainFailure';
import { useEvent } from '../../../../core/react/hooks/commonHooks';
import { useAsync } from '../../../../core/react/hooks/useAsync';
import { Device } from '../../../../core/shell/Device';
import { joinLabel } from '../../../../core/text/punctuation';
import { loadPart } from '../../../../runtime/loaders/loadPart';
import { ExpressionsService } from '../../../../services/expressions/ExpressionsService';
import { DateRangeValidator } from '../../../model/dateValidators';
import { EditorPlace } from '../../editors/EditorPlace';
import { readNumber, readText } from '../../parameterValues';
import { getShownErrors } from '../../selectorErrors';
import { formatRangeLabel } from './calendarRanges';
import { DatesPopover } from './DatesPopover';
import { keepUnvisited } from './dayChecks';
import type { RangeEditorProps } from './PayPeriodProfile';
import './texts';
import './dates.css';

/**
 * These are also the names of the stored parameters, which is why `report` can spread the texts
 * straight into its changes.
 */
type ExpressionType = 'ExpFrom' | 'ExpTo';

/** The dates that the expressions for a range's two ends result in today, if they have a result. */
type Dates = Partial<Record<ExpressionType, string>>;

const EXPRESSION_POPUP_ID = 'EXPRESSION_POPUP';

/**
 * The order decides the order of the fields and of the errors. `type` names the parameter, while
 * `side` names the same end in the errors and in `unvisited`.
 */
const ENDS = [
  {
    type: 'ExpFrom',
    side: 'FROM',
    label: 'core.dateFrom',
    info: 'reports.expressionParameterDateFrom',
    missing: 'reports.fromDateIsRequired',
  },
  {
    type: 'ExpTo',
    side: 'TO',
    label: 'core.dateTo',
    info: 'reports.expressionParameterDateTo',
    missing: 'reports.toDateIsRequired',
  },
] as const;

/**
 * An expression without a result gives undefined, which is cached like a date and later counts as
 * invalid.
 */
const evaluate = async (expression: string) =>
  (await ExpressionsService.getUpdatedDate(expression))?.result;

/** Selects a range of dates by two expressions, which the service evaluates each time. */
export function PayrollExpressionSelector(props: RangeEditorProps) {
  const ExpFrom = readText(props.parameters.ExpFrom);
  const ExpTo = readText(props.parameters.ExpTo);
  /** The dates that the range's date expressions result in today, by expression. */
  const [dates] = useState(() => new Map<string, string | undefined>([['', undefined]]));
  // Evaluates only texts without an entry. The empty text has one from the start, so a missing
  // expression never reaches the service. If one of two requests fails, the result of the other is
  // still cached, and a retry asks only for what is lacking.
  const load = useCallback(async () => {
    const unknown = [ExpFrom, ExpTo].filter((text) => !dates.has(text));
    await Promise.all(unknown.map(async (text) => dates.set(text, await evaluate(text))));
  }, [ExpFrom, ExpTo, dates]);
  const { error, isLoading, refresh } = useAsync(load);
  // Tests for the entry and not for its value, since an expression known to have no result must
  // still show the fields, where it can be corrected.
  if (!dates.has(ExpFrom) || !dates.has(ExpTo)) {
    // A missing entry without an error counts as loading, even if `isLoading` isn't set in this
    // render.
    return <EditorPlace isLoading={isLoading || !error} error={error} onRetry={refresh} />;
  }
  return (
    <ExpressionRange
      {...props}
      texts={{ ExpFrom, ExpTo }}
      dates={{ ExpFrom: dates.get(ExpFrom), ExpTo: dates.get(ExpTo) }}
      onEvaluate={(text, date) => dates.set(text, date)}
    />
  );
}

interface ExpressionRangeProps extends RangeEditorProps {
  texts: Record<ExpressionType, string>;
  dates: Dates;
  /**
   * Adds a result to the cache. This doesn't render anything by itself; the change of the
   * parameters that follows does.
   */
  onEvaluate: (text: string, date: string) => void;
}

function ExpressionRange({
  texts,
  dates,
  onEvaluate,
  label: title,
  options,
  parameters,
  isNew,
  onChange,
}: ExpressionRangeProps) {
  // Reasons why the popup couldn't be opened. They are kept apart from the errors of the range,
  // which are stored with the parameters.
  const [failure, setFailure] = useState<readonly string[]>([]);

  // Returns the error fields to store. With a valid start and no expression for the end, the
  // result is one error of type TO that says the date is required; an expression without a result
  // gives the text for an invalid one instead.
  const check = (expressions: typeof texts, found: Dates) => {
    const errors = ENDS.filter(({ type }) => !expressions[type] || !found[type]).map(
      ({ type, side, missing }) => ({
        type: side,
        msg: localize(expressions[type] ? 'reports.invalidExpression' : missing),
      }),
    );
    if (errors.length) {
      return { hasErrors: true, errors: errors.map(({ msg }) => msg), errorsAsObjects: errors };
    }
    // Reached only if both ends have a day, so the validator has a full range to compare with the
    // limits from the options.
    return new DateRangeValidator({
      minDate: readText(options.min_date),
      maxDate: readText(options.max_date),
      maxDays: readNumber(options.max_days),
    }).validate({ fromDate: found.ExpFrom, toDate: found.ExpTo });
  };
  /** An end without an expression counts as an error, which is shown once the user has `left` it. */
  const noteUnvisited = (expressions: typeof texts, left?: ExpressionType) => ({
    unvisited: keepUnvisited(
      parameters,
      ENDS.filter(({ type }) => !expressions[type] && type !== left).map(({ side }) => side),
    ),
  });
  // An end without a day leaves its key out, so the previously stored FromDate or ToDate stays
  // while the error is set. `left` is the end that the user has just edited or cleared.
  const report = (expressions: typeof texts, found: Dates, left?: ExpressionType) =>
    onChange({
      ...expressions,
      ...(found.ExpFrom && { FromDate: found.ExpFrom }),
      ...(found.ExpTo && { ToDate: found.ExpTo }),
      ...check(expressions, found),
      ...noteUnvisited(expressions, left),
    });

  // If a saved view has just opened, only errors are reported: today's dates would mark it as changed.
  const reportFirst = useEvent(() => {
    // A newly selected type has nothing stored yet, so here the expressions and days are sent
    // along with the checks.
    if (isNew) report(texts, dates);
    else onChange({ ...check(texts, dates), ...noteUnvisited(texts) });
  });
  // biome-ignore lint/correctness/useExhaustiveDependencies: another view may have other expressions.
  useEffect(() => reportFirst(), [texts.ExpFrom, texts.ExpTo, reportFirst]);

  // Combines the changed end with the other one as it is now, not as it was when the popup opened.
  // If `date` is omitted, the end loses its day.
  const store = useEvent((type: ExpressionType, text: string, date?: string) =>
    report({ ...texts, [type]: text }, { ...dates, [type]: date }, type),
  );
  // Gives the popup the transformed reply if there is no result, and undefined on success. A
  // failed request isn't caught here, so it rejects the promise that the popup gets.
  const apply = async (text: string, type: ExpressionType) => {
    const reply = transformDateExpression(await ExpressionsService.getUpdatedDate(text));
    if (!reply.result) return reply;
    // Must come before `store`. Otherwise the new text would have no cache entry in the next
    // render, and PayrollExpressionSelector would replace these fields with its loading state.
    onEvaluate(text, reply.result);
    store(type, text, reply.result);
    return undefined;
  };

  const edit = async ({ type, label, info }: (typeof ENDS)[number]) => {
    setFailure([]);
    try {
      // The popup's code is loaded on demand, so this can fail, for example without a connection.
      // The reason then appears below the fields, and the next click clears it and tries again.
      const { ExpressionPopupContainer } = await loadPart(
        import('../../../../components/expressions/ExpressionPopupContainer'),
      );
      ViewPopupService.showPopup({
        id: EXPRESSION_POPUP_ID,
        componentElement: (
          <ExpressionPopupContainer
            popupTitle={localize(Device.mobile ? label : 'reports.addExpression')}
            columnMessage={localize(info)}
            expressionType={type}
            expParam={texts[type]}
            isFunctionList
            onApply={(text) => apply(text, type)}
          />
        ),
      });
    } catch (error) {
      setFailure(explainFailure(error));
    }
  };
  // The neighbour is read at the time of the click, because a button that has left the page has no
  // siblings any more. It is the edit button, which turns into the one for adding.
  const remove = (type: ExpressionType, { previousElementSibling: neighbour }: Element) =>
    Modal.destruct({
      title: localize('reports.deleteExpression'),
      content: localize('reports.deleteExpressionMessage'),
      okLabel: localize('actions.delete'),
      onOk() {
        // The empty text has no date, so the check reports the end as required. As the end is
        // passed on as left, it isn't listed as unvisited.
        store(type, '');
        // The button that was clicked is gone.
        if (neighbour instanceof HTMLElement) neighbour.focus();
      },
    });

  const from = toDay(dates.ExpFrom ?? '');
  const to = toDay(dates.ExpTo ?? '');
  // Also empty if both days exist but break a limit, so that a range the report can't use isn't
  // shown as selected.
  const days = from && to && !check(texts, dates).hasErrors && formatRangeLabel(from, to);
  const isEmpty = !texts.ExpFrom || !texts.ExpTo;
  // The button has a text even without days, since DatesPopover would take a missing one for
  // loading. Closing the popover empties `unvisited`, so from then on ends without an expression
  // count as visited.
  return (
    <DatesPopover
      label={title}
      dates={days || localize(isEmpty ? 'reports.notSelected' : 'reports.noDates')}
      errors={getShownErrors(parameters)}
      onClose={() => onChange({ unvisited: [] })}
    >
      <div className="c-expression-panel">
        {ENDS.map((end) => (
          <div key={end.type} className="c-expression-panel__item">
            <ExpressionLabel fieldLabel={localize(end.label)} expressionValue={texts[end.type]} />
            <div className="c-expression-action__group">
              {/* Both are the same element, which so gets the focus back from the window that it opens. */}
              {texts[end.type] ? (
                <IconButton
                  iconName="icon-edit"
                  title={localize('core.editExpression')}
                  ariaLabel={joinLabel(localize('core.edit'), localize(end.label))}
                  onClick={() => edit(end)}
                />
              ) : (
                <IconButton iconName="icon-plus" modifiers="m-small-icon" onClick={() => edit(end)}>
                  {localize('core.add')}
                </IconButton>
              )}
              {texts[end.type] && (
                <IconButton
                  iconName="icon-delete"
                  title={localize('core.deleteExpression')}
                  ariaLabel={joinLabel(localize('core.delete'), localize(end.label))}
                  onClick={({ currentTarget }) => remove(end.type, currentTarget)}
                />
              )}
            </div>
          </div>
        ))}
        {failure.map((reason) => (
          <p key={reason} className="danger-info" role="alert">
            {reason}
          </p>
        ))}
        <p className="c-expression-panel__date" aria-live="polite">
          {days && (
            <>
              {localize('reports.selectedDate')} <strong>{days}</strong>
            </>
          )}
        </p>
      </div>
    </DatesPopover>
  );
}
