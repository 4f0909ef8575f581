/*
 * Puts the columns editor into a popup, with messages above it and buttons below. All data and
 * handlers come from the editor object, and this frame keeps no state. Until the editor has its
 * state, the body shows loading or a failure, and Cancel is the only button in the footer. While
 * changes are being applied, the body is inert, but the footer stands outside that part.
 */
import { localize } from '@tovu/i18n';
import type { ReactNode } from 'react';
import { StyledButton } from '../../../components/buttons/StyledButton';
import { InlineMessages } from '../../../components/messages/InlineMessages';
import { LoadingInPopup } from '../../../components/popups/LoadingInPopup';
import { type PopupWidth, PopupWrapper } from '../../../components/popups/PopupWrapper';
import { Toggle2 } from '../../../components/selection/Toggle2';
import { explainFailure } from '../../../core/http/explainFailure';
import { reportToggles } from '../../model/reportToggles';
import { ColumnSettingsEditorFeedback } from './feedback/ColumnSettingsEditorFeedback';
import type { ColumnEditor } from './useColumnEditor';
import './columnSettingsEditor.css';
import './texts';

/**
 * The two uses of this frame differ in their width, their tracking ids and the buttons beside
 * Cancel and Apply.
 */
interface ColumnEditorFrameProps {
  editor: ColumnEditor;
  width?: PopupWidth;
  trackingIds: { cancel: string; apply: string };
  /** A button beside those that close the columns editor. */
  firstAction?: ReactNode;
  /**
   * Like firstAction, it appears only once the columns are loaded.
   */
  lastAction?: ReactNode;
  /**
   * The editor's content, rendered only when there is a state to edit.
   */
  children: ReactNode;
}

/** The popup around the columns editor on desktops and phones, with its messages and buttons. */
export function ColumnEditorFrame({
  editor,
  width,
  trackingIds,
  firstAction,
  lastAction,
  children,
}: ColumnEditorFrameProps) {
  // A missing state alone doesn't tell whether loading goes on or has failed. Only loadFailure
  // does: undefined means still loading, and other values are explained to the user beside a way
  // to try again. The pin limit warning and the reasons for a failed popup action don't depend on
  // the state, so they can show in either case.
  const { state, popup, loadFailure, isFreezeLimitReached, frozenColumnsLimit } = editor;
  return (
    <PopupWrapper width={width} isMaxHeight onClose={popup.askToClose}>
      <PopupWrapper.Header title={localize('reports.selectReportColumns')} />
      <PopupWrapper.Body>
        <div className="edit-column-settings-popup" inert={popup.isApplying}>
          {popup.reasons.length > 0 && (
            <InlineMessages>
              <InlineMessages.Error>{popup.reasons.join(' ')}</InlineMessages.Error>
            </InlineMessages>
          )}
          {isFreezeLimitReached && (
            <InlineMessages>
              <InlineMessages.Warning>
                {localize('reports.pinLimitMessage', [frozenColumnsLimit])}
              </InlineMessages.Warning>
            </InlineMessages>
          )}
          {state && <div className="report-column-settings-editor">{children}</div>}
          {state && <ExtraSection {...editor} isRowActionsEnabled={state.isRowActionsEnabled} />}
          {!state && (
            <LoadingInPopup
              title={localize('reports.columnsNotLoaded')}
              reasons={loadFailure === undefined ? undefined : explainFailure(loadFailure)}
              onTryAgain={editor.onReload}
            />
          )}
        </div>
      </PopupWrapper.Body>
      <PopupWrapper.Footer>
        {state && firstAction}
        <StyledButton
          label={localize('actions.cancel')}
          trackingId={trackingIds.cancel}
          onClick={popup.cancel}
        />
        {state && (
          <StyledButton
            primary
            label={localize('core.apply')}
            disabled={!editor.canSave}
            aria-busy={popup.isApplying}
            trackingId={trackingIds.apply}
            onClick={editor.onSave}
          />
        )}
        {state && lastAction}
      </PopupWrapper.Footer>
    </PopupWrapper>
  );
}

/**
 * Gets the whole editor by spreading but uses only these props. The two parts are independent: the
 * switch for row actions depends on a toggle, and the feedback on the report having a title.
 */
const ExtraSection = ({
  isRowActionsEnabled,
  onToggleRowActions,
  reportTitle,
}: Pick<ColumnEditor, 'onToggleRowActions' | 'reportTitle'> & {
  /**
   * Passed separately, because it is part of the editor's state and not of the editor itself.
   */
  isRowActionsEnabled?: boolean;
}) => (
  <div className="c-edit-column-settings-popup-extra-section">
    {reportToggles.hasRowActions() && (
      <Toggle2
        label={localize('reports.showActions')}
        labelPos="right"
        checked={isRowActionsEnabled}
        onChange={onToggleRowActions}
      />
    )}
    {reportTitle && <ColumnSettingsEditorFeedback reportName={reportTitle} />}
  </div>
);
