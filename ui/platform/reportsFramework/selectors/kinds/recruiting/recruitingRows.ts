/*
 * Maps each recruiting selector type to its editor's name, the pill that sums up its parameters
 * and, for some types, a counter of active filters. Pills and counters take the parameters as
 * stored and go through the tolerant readers `readFlag`, `readIds`, `readNumber` and `readText`,
 * so they don't depend on whether a value is a number, a boolean or a text. A pill that has
 * nothing to say returns undefined from `getWords`. The `getReset` functions return the parameters
 * to write back rather than changing them. The labels come from `./texts`, which is imported only
 * to register them.
 */
import { localize } from '@tovu/i18n';
import { copyParameters } from '../../getters';
import { readFlag, readIds, readNumber, readText, writeFlag } from '../../parameterValues';
import { flagsPill } from '../../pills/pillShapes';
import type { PillRow, SelectorRows } from '../../SelectorRow';
import { readApplicants } from './applicants';
import './texts';

/** Keys of the labels, by type of applicant. */
export const APPLICANT_TYPES = {
  External: 'recruitment.external',
  Internal: 'recruitment.internal',
  Returning: 'recruitment.returningEmployee',
};

/** The units in which a distance is stored. */
export const DISTANCE_IN = { MILES: '0', KILOMETERS: '1' } as const;

const applicantsPill: PillRow = {
  getWords({ parameters }) {
    // Only the first applicant and the number of the others matter: none reads "All applicants",
    // one shows the name, and two give 1 + 1, "Applicants: 2".
    const [first, ...others] = readApplicants(parameters.ApplicantList);
    const icon = 'icon-team';
    if (!first) return { icon, value: localize('reports.allApplicants') };
    if (!others.length) return { icon, value: first.display_name };
    return { icon, value: localize('reports.nApplicantsSelected', [others.length + 1]) };
  },
  getReset: () => ({ ApplicantList: '' }),
};

/** The pill counts applications without a stage as one, and all selected stages together as one. */
const hiringStagePill: PillRow = {
  getWords({ parameters }) {
    // Each condition adds 0 or 1, so `WithoutHiringStage` '1' with `HiringStage` '3,5' gives 2,
    // not 3. A count of 0 hides the pill.
    const count =
      Number(readFlag(parameters.WithoutHiringStage)) +
      Number(readIds(parameters.HiringStage).length > 0);
    return count ? { value: localize('reports.hiringStages', { count }) } : undefined;
  },
  getReset: () => ({}),
};

export const recruitingRows = {
  ApplicantList: {
    editor: 'ApplicantListSelector',
    counter: ({ ApplicantList }) => (readText(ApplicantList) ? 1 : 0),
    pill: applicantsPill,
  },
  ApplicantType: {
    editor: 'ApplicantType',
    // Several types still count as one filter: `External` and `Returning` together give 1. The
    // keys of `APPLICANT_TYPES` double as parameter names, so renaming one changes which parameter
    // is read.
    counter: (parameters) =>
      Object.keys(APPLICANT_TYPES).some((name) => readFlag(parameters[name])) ? 1 : 0,
    pill: flagsPill({
      labels: APPLICANT_TYPES,
      getLabel: () => localize('recruitment.applicantType'),
    }),
  },
  JobApplicationHiringStage: {
    editor: 'HiringStageSelector',
    // Unlike the pill, which can show 2, this counts both conditions together as one filter.
    counter: ({ WithoutHiringStage, HiringStage }) =>
      readFlag(WithoutHiringStage) || readText(HiringStage) ? 1 : 0,
    pill: hiringStagePill,
  },
  JobApplicationStatus: {
    editor: 'JobApplicationStatusSelector',
    pill: {
      getWords: ({ parameters }) =>
        readFlag(parameters.NewApplicationsOnly)
          ? { value: localize('recruitment.jobApplicationStatusNewOnly') }
          : undefined,
      getReset: () => ({ NewApplicationsOnly: writeFlag(false) }),
    },
  },
  RadiusSearch_Applicant: {
    editor: 'RadiusSearchApplicant',
    counter: ({ Radius }) => (readText(Radius) ? 1 : 0),
    pill: {
      getWords({ parameters: { Radius, DistanceIn } }) {
        const radius = readNumber(Radius);
        // Any unit other than '1', a missing one included, reads as miles.
        const isMetric = readText(DistanceIn) === DISTANCE_IN.KILOMETERS;
        const key = isMetric ? 'core.radiusNumberKm' : 'core.radiusNumberMiles';
        // A radius of 0 gives no pill, like a missing one. 25 with unit '1' reads "Radius: 25 km".
        return radius ? { value: localize(key, [radius]) } : undefined;
      },
    },
    selectorParamsGetter: copyParameters,
  },
  RecruitmentDataWithCostCentersManagedByEE: {
    editor: 'MyRecruitmentDataOnlySelector',
    counter: ({ LimitRecruitment }) => (readFlag(LimitRecruitment) ? 1 : 0),
    sort: -1,
    pill: {
      // Trimming removes the space that would lead the text if the label were empty.
      getWords: ({ label }) => ({
        value: `${label} ${localize('recruitment.myRecruitmentMCCDataOnly')}`.trim(),
      }),
      getReset: () => ({ LimitRecruitment: writeFlag(false) }),
    },
  },
} satisfies SelectorRows;
