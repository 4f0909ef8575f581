/*
 * Lets the user ask for a column that a report lacks, in a global panel. What is typed lives in
 * the component's state and goes to the service on submit. Success closes the panel and shows a
 * modal with thanks, while a failure shows its reasons above the form and keeps the input. The
 * panel is opened and closed under one id, so code outside the component, such as the route
 * listener, can close it too.
 */
import { localize } from '@tovu/i18n';
import { User } from '@tovu/runtime';
import { useEffect, useState } from 'react';
import { StyledButton } from '../../../../components/buttons/StyledButton';
import { FormControl } from '../../../../components/formControls/control/FormControl';
import { TextAreaUnifiedControl } from '../../../../components/formControls/inputs/TextAreaUnifiedControl';
import { TextInputControl } from '../../../../components/formControls/inputs/TextInputControl';
import { GlobalPanel } from '../../../../components/globalPanel/GlobalPanel';
import { LayoutColumns } from '../../../../components/layout/LayoutColumns';
import { InlineMessages } from '../../../../components/messages/InlineMessages';
import { MODAL_TYPE } from '../../../../components/modals/modalTypes';
import { showModal } from '../../../../components/modals/showModal';
import { explainFailure } from '../../../../core/http/explainFailure';
import { Router } from '../../../../core/router/Router';
import { withColon } from '../../../../core/text/punctuation';
import { LeaveGuard } from '../../../../core/unsavedChanges/LeaveGuard';
import { ColumnFeedbackService } from '../../../../services/reports/ColumnFeedbackService';
import './ColumnFeedbackPanel.css';
import '../texts';

/**
 * A symbol equals nothing but itself, so this id can't clash with that of another panel.
 */
const PANEL_ID = Symbol('column feedback');
/**
 * The limits are only handed to the inputs; `submit` doesn't check lengths itself.
 */
const MAX_NAME_LENGTH = 255;
const MAX_COMMENT_LENGTH = 4000;

interface ColumnFeedbackOptions {
  /** The report for which the user requests a column. If missing, the user types the report's name. */
  reportName?: string;
  isAbovePopup?: boolean;
}

/**
 * Declared outside the component, so that it is the same function in each render and the route
 * listener can be removed again.
 */
const closePanel = () => GlobalPanel.close(PANEL_ID);

/** A form with which the user requests a column that a report doesn't have. */
export function ColumnFeedbackPanel({ reportName, isAbovePopup }: ColumnFeedbackOptions) {
  // Used only while no `reportName` is given.
  const [typedName, setTypedName] = useState('');
  const [columnName, setColumnName] = useState('');
  const [comment, setComment] = useState('');
  const [isSending, setIsSending] = useState(false);
  const [reasons, setReasons] = useState<readonly string[]>([]);
  // The panel belongs to the page on which it was opened, so a change of route closes it without a
  // question about typed text.
  useEffect(() => {
    Router.routeChange(closePanel);
    return () => Router.removeRouteChange(closePanel);
  }, []);

  // An empty `reportName` counts as missing, and the field is then enabled by the same test.
  const name = reportName || typedName;
  // Trimming is only for this check: two spaces are no name, but a name with outer spaces is
  // handed over as typed.
  const isValid = Boolean(name.trim() && columnName.trim());
  // A given `reportName` isn't the user's input, so it doesn't make the form dirty; a single typed
  // space does. If the user stays, the promise rejects, and the empty handler leaves the panel
  // open without an unhandled rejection.
  const askToClose = () =>
    LeaveGuard.leavePopup({ isDirty: Boolean(typedName || columnName || comment) }).then(
      closePanel,
      () => {},
    );
  const submit = async () => {
    // The form calls this as well as the button, so the button's `disabled` isn't enough to stop
    // an incomplete or a second request.
    if (!isValid || isSending) return;
    setIsSending(true);
    // Otherwise the reasons of the last failure would stay on screen during the new attempt.
    setReasons([]);
    try {
      await ColumnFeedbackService.sendColumnFeedback({ reportName: name, columnName, comment });
      // Closes directly rather than through `askToClose`, because the fields are still filled and
      // would count as unsaved.
      closePanel();
      showModal({
        type: MODAL_TYPE.SUCCESS,
        title: localize('reports.thanksForFeedback'),
        content: localize('reports.reviewSuggestion'),
        buttons: [{ label: localize('actions.close'), primary: true }],
      });
    } catch (error) {
      console.error('Error for Report Framework column feedback submit', error);
      // The typed values aren't touched, so the user can submit them again.
      setReasons(explainFailure(error));
    } finally {
      // Needed above all after a failure: the form would otherwise stay inert, and `submit` would
      // return at once.
      setIsSending(false);
    }
  };

  const title = localize('reports.missingColumnRequest');
  return (
    <GlobalPanel
      title={title}
      isAbovePopup={isAbovePopup}
      ariaTitle={title}
      modifier={GlobalPanel.MODIFIERS.PRODUCT_FEEDBACK}
      onClose={askToClose}
      footer={
        <>
          <StyledButton label={localize('actions.cancel')} onClick={closePanel} />
          <StyledButton
            primary
            label={localize('core.SUBMIT')}
            disabled={!isValid}
            aria-busy={isSending}
            onClick={submit}
          />
        </>
      }
    >
      <div className="c-column-feedback-panel" inert={isSending}>
        <div className="c-column-feedback-panel__title">
          {localize('reports.columnFeedbackTitle')}
        </div>
        <div className="c-column-feedback-panel__hint">
          {localize('forms.withholding.instructions-widget.required')} (
          <span className="c-column-feedback-panel__asterisk">*</span>)
        </div>
        {reasons.length > 0 && (
          <InlineMessages>
            <InlineMessages.Error>{reasons.join(' ')}</InlineMessages.Error>
          </InlineMessages>
        )}
        <FormControl className="c-column-feedback-panel__inputs" onSubmit={submit}>
          <LayoutColumns layout={1} isForm>
            <TextInputControl
              name="reportName"
              label={localize('reports.reportName')}
              value={name}
              maxlength={MAX_NAME_LENGTH}
              isRequired
              isDisabled={Boolean(reportName)}
              onChange={setTypedName}
            />
            <TextInputControl
              name="columnName"
              label={localize('reports.columnName')}
              value={columnName}
              maxlength={MAX_NAME_LENGTH}
              isRequired
              onChange={setColumnName}
            />
            <TextAreaUnifiedControl
              name="comment"
              label={localize('reports.columnFeedbackLabel')}
              placeHolder={localize('reports.columnFeedbackPlaceholder')}
              value={comment}
              maxlength={MAX_COMMENT_LENGTH}
              onChange={setComment}
            />
          </LayoutColumns>
        </FormControl>
        <Sender />
      </div>
    </GlobalPanel>
  );
}

// Without options, the user types the report's name as well. The id must be the one that
// `closePanel` uses.
ColumnFeedbackPanel.open = (options: ColumnFeedbackOptions = {}) =>
  GlobalPanel.open(<ColumnFeedbackPanel {...options} />, PANEL_ID);

/** Shows who requests a new column for a report: the user's name, company and role are sent along. */
function Sender() {
  // If one part of the name is missing, `trim` removes the space beside it; if both are, the text
  // is empty and its row is left out below.
  const { first_name = '', last_name = '', company, role_profile } = User;
  // Pairs of a text key and a value. `as const` keeps them as pairs with literal keys, and each
  // key also serves as React's key for its row.
  const facts = [
    ['core.personName', `${first_name} ${last_name}`.trim()],
    ['core.company', company?.name],
    ['employee.profiles.personas', role_profile],
  ] as const;
  // Only texts that aren't empty get a row, so a missing company or role leaves no label without a
  // value.
  return (
    <div className="c-column-feedback-panel__info-container">
      <div className="c-column-feedback-panel__label">
        {localize('reports.personalInformation')}
      </div>
      {facts.map(
        ([key, fact]) =>
          typeof fact === 'string' &&
          fact && (
            <div key={key}>
              <b>{withColon(localize(key))}</b> {fact}
            </div>
          ),
      )}
    </div>
  );
}
