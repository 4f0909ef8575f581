/*
 * Renders the form for one assignment and returns to the list of assignments after saving. The
 * controls show the values in `data` and report edits through `change`, while `saved` is what the
 * edits are compared with. When saving is refused, `refusal` holds the errors, which appear at
 * their fields or, if they belong to none, below the buttons.
 */
import { localize } from '@tovu/i18n';
import { FormActions } from '../../../../ui/platform/components/buttonRows/FormActions';
import { StyledButton } from '../../../../ui/platform/components/buttons/StyledButton';
import { CostCenterSingleSelectLookupControl } from '../../../../ui/platform/components/costCenters/costCenterLookupControls';
import { FileUpload } from '../../../../ui/platform/components/files/FileUpload';
import { FormControl } from '../../../../ui/platform/components/formControls/control/FormControl';
import { DatePickerControl } from '../../../../ui/platform/components/formControls/dates/DatePickerControl';
import { LayoutColumns } from '../../../../ui/platform/components/layout/LayoutColumns';
import { EmployeeMultiSelectReportLookupControl } from '../../../../ui/platform/components/lookupsReportBased/catalog/EmployeeReportLookups';
import { useDirtyState } from '../../../../ui/platform/core/unsavedChanges/useDirtyState';
import { CostCenterProvider } from '../../../../ui/platform/services/costCenters/CostCenterProvider';
import type { UploadedFileRecord } from '../../../../ui/platform/services/documents/uploadedFiles';
import { type AssignmentEntries, loadEntries, saveAssignment } from '../../data/assignments';
import { PROJECTS } from '../../data/costCenters';
import { FormMessages } from '../../parts/FormMessages';
import { openSitePage } from '../../parts/SitePageLink';
import { useSavedForm } from '../../parts/useSavedForm';
import './AssignmentForm.css';
import '../../../../ui/platform/components/modals/texts';
import './texts';

interface AssignmentFormProps {
  /**
   * Identifies the assignment when it is saved, when its entries are loaded again and when a work
   * order is uploaded.
   */
  id: string;
  entries: AssignmentEntries;
}

/**
 * Created once for the module, so the lookup gets the same provider at each render.
 */
const projects = new CostCenterProvider({ costCenterIndex: PROJECTS });
/** Employees who have left the company can't be assigned. */
const EMPLOYED = { terminated: false };

/** Edits an assignment: some or all employees, what they work on, and the first day. */
export function AssignmentForm({ id, entries }: AssignmentFormProps) {
  // The hook starts with the given entries and gets two callbacks, one that saves and one that
  // loads the entries anew. Both are bound to this assignment's `id`.
  const { data, saved, refusal, change, save, isSaving, formProps } = useSavedForm(
    entries,
    (changed, known) => saveAssignment(id, changed, known),
    () => loadEntries(id),
  );
  // Compares the objects by identity and not field by field, so `data` counts as changed as soon
  // as it is another object than `saved`.
  useDirtyState(data !== saved);

  // Gives a control its name and the errors that were reported under that same name. A field that
  // is added here needs the same name in the entries, or its errors won't show beside it.
  const describe = (name: 'people' | 'cost_center' | 'from') => ({
    name,
    errors: refusal.fields[name],
    required: true,
  });
  // Runs for the form's own submit event as well as for the button. The list opens only after
  // `save` has reported success; otherwise the user stays here with the entries and the messages.
  const submit = async () => {
    if (await save()) openSitePage('team/assignments');
  };
  // `onSubmit` follows the spread props, so it wins over a handler in `formProps`. Choosing other
  // people clears `people_count`, since that total belonged to the earlier selection. The lookup's
  // id is turned into a number, so "17" is stored as 17. An empty cost center is stored as null
  // but handed to the control as false.
  return (
    <FormControl {...formProps} onSubmit={submit}>
      <LayoutColumns isForm layout={2}>
        <EmployeeMultiSelectReportLookupControl
          {...describe('people')}
          label={localize('site.assignments.people')}
          value={data.people}
          totalCount={data.people_count}
          filter={EMPLOYED}
          isSelectAllPagesAllowed
          onChange={(people) => change({ people, people_count: undefined })}
        />
        <CostCenterSingleSelectLookupControl
          {...describe('cost_center')}
          label={localize('site.assignments.costCenter')}
          ccProvider={projects}
          value={data.cost_center ?? false}
          onChange={(chosen) =>
            change({
              cost_center: chosen
                ? { id: Number(chosen.id), display_name: chosen.display_name ?? '' }
                : null,
            })
          }
        />
        <DatePickerControl
          {...describe('from')}
          label={localize('site.assignments.from')}
          value={data.from}
          onChange={(from) => change({ from })}
        />
      </LayoutColumns>
      <section className="site-work-order" aria-label={localize('site.assignments.workOrder')}>
        <h2>{localize('site.assignments.workOrder')}</h2>
        <FileUpload
          file={data.work_order}
          fileUploadPayload={{ id, type: 'WORK_ORDER', isReturnErrors: true }}
          buttonLabel={localize('site.assignments.upload')}
          objectToDeleteTitle={data.work_order?.display_name}
          onChangeFile={(file) => change({ work_order: (file as UploadedFileRecord) ?? null })}
        />
      </section>
      <FormActions>
        <StyledButton
          primary
          label={localize('actions.save')}
          aria-busy={isSaving}
          onClick={submit}
        />
      </FormActions>
      <FormMessages failures={refusal.others} />
    </FormControl>
  );
}
