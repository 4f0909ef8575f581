import { copyParameters } from '../../getters';
import { readFlag, readText } from '../../parameterValues';
import type { SelectorRows } from '../../SelectorRow';

export const recruitingRows = {
  ApplicantList: {
    editor: 'ApplicantListSelector',
    counter: ({ ApplicantList }) => (readText(ApplicantList) ? 1 : 0),
  },
  ApplicantType: {
    editor: 'ApplicantType',
    counter: ({ External, Internal, Returning }) =>
      [External, Internal, Returning].some(readFlag) ? 1 : 0,
  },
  JobApplicationHiringStage: {
    editor: 'HiringStageSelector',
    counter: ({ WithoutHiringStage, HiringStage }) =>
      readFlag(WithoutHiringStage) || readText(HiringStage) ? 1 : 0,
  },
  JobApplicationStatus: { editor: 'JobApplicationStatusSelector' },
  RadiusSearch_Applicant: {
    editor: 'RadiusSearchApplicant',
    counter: ({ Radius }) => (readText(Radius) ? 1 : 0),
    selectorParamsGetter: copyParameters,
  },
  RecruitmentDataWithCostCentersManagedByEE: {
    editor: 'MyRecruitmentDataOnlySelector',
    counter: ({ LimitRecruitment }) => (readFlag(LimitRecruitment) ? 1 : 0),
    sort: -1,
  },
} satisfies SelectorRows;
