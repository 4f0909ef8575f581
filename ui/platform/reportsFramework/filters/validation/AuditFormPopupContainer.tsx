/*
 * Shows a popup for editing an audit's parameters. Changes are collected in local state, and the
 * owner receives them through `onApply` only when the user applies them.
 */
import { localize } from '@tovu/i18n';
import { useState } from 'react';
import { EditedPopupButtons } from '../../../components/popups/EditedPopupButtons';
import { EditedPopupReasons } from '../../../components/popups/EditedPopupReasons';
import { PopupWrapper } from '../../../components/popups/PopupWrapper';
import { type EditedPopupProps, useEditedPopup } from '../../../components/popups/useEditedPopup';
import { deepEqual } from '../../../runtime/objects/objectUtils';
import type { ReportSelector } from '../../../services/reports/reportViewRecords';
import { AuditT4Form, AuditW2Form } from './auditForms';
import './texts';

interface AuditFormPopupProps extends EditedPopupProps {
  selector: ReportSelector;
  /**
   * Receives a copy of the selector in which only `parameters` is replaced.
   */
  onApply: (selector: ReportSelector) => void;
}

/** A popup in which the user selects what the audit of a tax form checks. */
export function AuditFormPopupContainer({ selector, onApply, ...shown }: AuditFormPopupProps) {
  // The selector only supplies the initial value; if the prop changes later, the draft keeps its
  // own state.
  const [parameters, setParameters] = useState(selector.parameters ?? {});
  // Both sides fall back to an empty object, so a report without parameters starts out as
  // unchanged.
  const popup = useEditedPopup(shown, !deepEqual(parameters, selector.parameters ?? {}));
  // Any type other than `T4Audit` gets the W-2 form.
  const Form = selector.type === 'T4Audit' ? AuditT4Form : AuditW2Form;
  // In the form's callback, `true` stores the field's name as `AuditOption`, which replaces the
  // previous choice. Other values are stored under their own name.
  return (
    <PopupWrapper width="small" onClose={popup.askToClose}>
      <PopupWrapper.Header title={localize('reports.audit')} />
      <PopupWrapper.Body>
        <EditedPopupReasons popup={popup} />
        <Form
          parameters={parameters}
          onUpdatePopupValue={(value, name) =>
            setParameters((current) => ({
              ...current,
              ...(value === true ? { AuditOption: name } : { [name]: value }),
            }))
          }
        />
      </PopupWrapper.Body>
      <PopupWrapper.Footer>
        <EditedPopupButtons
          popup={popup}
          cancelTrackingId="5fd9f3b1-8b91-407e-9c59-9d851bfc53ab"
          applyTrackingId="4e6df2d3-dfa9-435b-aa2e-e79b238b7ca1"
          onApply={() => popup.apply(() => onApply({ ...selector, parameters }))}
        />
      </PopupWrapper.Footer>
    </PopupWrapper>
  );
}
