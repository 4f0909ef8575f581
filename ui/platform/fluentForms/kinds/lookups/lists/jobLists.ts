/*
 * Describes the lookup lists that a job requisition form draws on: requisitions, their templates,
 * offer letters, workflows, questionnaires, groups, jobs and positions. The requisition list
 * flattens nested rows through toRow before its columns read them; the template list reads its
 * rows under the service's own names. Both build their columns per call, because the employer and
 * position columns depend on the current user and on the field's settings. The filters either
 * translate settings into query parameters or return fixed values that narrow a general list.
 */
import { User } from '@tovu/runtime';
import { createColumns } from '../../../../components/lookups/entities/columns';
import { BARE, type LookupFieldKind, type LookupFieldSettings, SORTED } from '../LookupFieldKind';
import '../texts';

/**
 * Which of the two names is read depends on the reference: employee_type shows name, while
 * job_cc_id and position_id show display_name.
 */
interface Named {
  name?: string;
  display_name?: string;
}

/**
 * A requisition before toRow flattens it. The nested objects can be null, so they are read with
 * optional chaining. The location parts are joined without gaps: Austin and TX give "Austin, TX",
 * a state alone gives "TX", and a null location gives an empty string.
 */
interface JobRequisition {
  id: number | string;
  job_title?: string;
  company_ein?: { ein_name?: string } | null;
  employee_type?: Named | null;
  job_cc_id?: Named | null;
  position_id?: Named | null;
  location?: { city?: string; state?: string } | null;
}

/** The columns for a job's employer and position, each only where it is used. */
const createOwnColumns = (
  { positionId }: LookupFieldSettings,
  { ein, position }: { ein: string; position: string },
) =>
  createColumns(
    {
      ...(User.ein && { [ein]: 'core.ein' }),
      ...(positionId !== undefined &&
        positionId !== null && { [position]: 'recruitment.defaultPos' }),
    },
    SORTED,
  );

/**
 * Entries with a columns function look up User.ein and positionId at each call. Turning them into
 * constants would freeze the user's state as it was at module load.
 */
export const jobLists = {
  'job-req-lookup': {
    name: 'withJobReqLookup',
    list: 'recruitment/applicants/job-requisitions',
    // Translates the settings' camel case into the service's parameter names. Values pass through
    // unchanged, so an unset option stays undefined and does not become false.
    getFilter: ({ externalJobView, viewAllJobReqs }) => ({
      external_job_view: externalJobView,
      view_all_job_reqs: viewAllJobReqs,
    }),
    rowsField: 'job_requisitions',
    // Gives the fields the names by which the service sorts the list.
    toRow: ({ location, ...requisition }: JobRequisition) => ({
      id: requisition.id,
      job_title: requisition.job_title,
      ein: requisition.company_ein?.ein_name,
      employeetype: requisition.employee_type?.name,
      jobCCName: requisition.job_cc_id?.display_name,
      'city,stateid': [location?.city, location?.state].filter(Boolean).join(', '),
      positionName: requisition.position_id?.display_name,
    }),
    title: 'recruitment.jobRequisitions',
    labelField: 'job_title',
    // The column names have to match the keys that toRow produces, including the combined key
    // 'city,stateid'. The requisition number comes first and without the SORTED options; the
    // employer and position columns come last. highlighted names those two even when the columns
    // are left out.
    columns: (settings) => [
      ...createColumns({ id: 'employee.requisition' }),
      ...createColumns(
        {
          job_title: 'core.jobTitle',
          jobCCName: 'core.defaultJob',
          'city,stateid': 'core.location',
          employeetype: 'recruitment.employeeType',
        },
        SORTED,
      ),
      ...createOwnColumns(settings, { ein: 'ein', position: 'positionName' }),
    ],
    highlighted: ['job_title', 'jobCCName', 'city,stateid', 'employeetype', 'ein', 'positionName'],
    keeps: ['id', 'job_title'],
  },
  'job-req-templates-lookup': {
    name: 'withJobReqTemplatesLookup',
    list: 'recruitment/lookup/job-requisition-templates',
    title: 'recruitment.jobReqTemplates',
    // There is no toRow here, so the position column reads position_id straight from the row,
    // where the requisition list uses positionName. A positionId of 0 or an empty string still
    // counts as set; only null and undefined drop the column.
    columns: (settings) => [
      ...createColumns(
        {
          display_name: 'core.name',
          job_title: 'core.jobTitle',
          cost_center_job: 'core.defaultJob',
          location: 'core.location',
          employee_type: 'recruitment.employeeType',
        },
        SORTED,
      ),
      ...createOwnColumns(settings, { ein: 'ein', position: 'position_id' }),
    ],
    keeps: ['id', 'display_name'],
  },
  'offer-letter-templates-lookup': {
    name: 'withOfferLetterTemplatesLookup',
    list: 'recruitment/lookup/offer-letter-templates',
    title: 'recruitment.offerLetterTemplate',
    columns: createColumns({ display_name: 'core.name' }, SORTED),
    keeps: ['id', 'display_name'],
  },
  'workflow-lookup': {
    name: 'withWorkflowLookup',
    list: 'workflows',
    // Fixed values that no field setting can change; they limit the general workflow list to those
    // for job requisitions.
    getFilter: () => ({ workflow_type: 'JobRequisition', mode: 'LOOKUP' }),
    title: 'recruitment.jobReqWorkflow',
    columns: createColumns({ display_name: 'core.name' }, SORTED),
    keeps: ['id', 'display_name'],
  },
  'applicant-questionnaire-lookup': {
    name: 'withApplicantQuestionaireLookup',
    list: 'questionnaire',
    // The questionnaire list is narrowed by type, so the field offers only what the service
    // returns for JOB_REQUISITION.
    getFilter: () => ({ type: 'JOB_REQUISITION' }),
    title: 'core.questionnairesLookupTitle',
    columns: createColumns(
      { display_name: 'core.questionnaireName', description: 'core.questionnaireDescription' },
      SORTED,
    ),
    keeps: ['id', 'display_name'],
  },
  'hiring-manager-group-lookup': {
    name: 'withHiringManagerGroupLookup',
    list: 'groups',
    // The group lookup in personLists reads the same list with object_type ACCOUNT. This value is
    // what separates the two, and both find their rows under the groups field.
    getFilter: () => ({ object_type: 'HR_APPLICANT' }),
    rowsField: 'groups',
    title: 'core.groupsLookupTitle',
    labelField: 'name',
    columns: createColumns(
      { name: 'core.name', type_name: 'core.groupType', description: 'core.description' },
      SORTED,
    ),
    keeps: ['id', 'name'],
  },
  default_job_lookup: {
    name: 'withDefaultJobLookup',
    list: 'cost-center/jobs-list',
    // Here einId is sent as ein_id. The pay grade lookup in payLists sends the same setting as
    // einId, so the two filters can't be swapped.
    getFilter: ({ einId }) => ({ ein_id: einId }),
    title: 'core.jobsLookupTitle',
    columns: createColumns(
      { category: 'employee.categories', display_name: 'employee.name' },
      SORTED,
    ),
    keeps: ['id', 'display_name'],
  },
  'position-select-lookup': {
    ...BARE,
    name: 'withPositionLookup',
    list: 'cost-center/positions',
    title: 'position.positions',
    columns: [
      ...createColumns({ display_name: 'position.positionName' }, SORTED),
      ...createColumns({ position_number: 'position.positionNumber' }, { isWidthByContent: true }),
    ],
    keeps: ['id', 'display_name'],
  },
} satisfies Record<string, LookupFieldKind>;
