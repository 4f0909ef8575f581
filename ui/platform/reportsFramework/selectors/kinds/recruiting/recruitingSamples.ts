/*
 * Sample options and filled parameters of the recruiting selectors, keyed by selector type. Tests
 * collect them by the file name's ending and the export name `samples`, so both have to stay. The
 * filled values mix booleans, a number and texts, and the tests expect `Radius: 25` to read the
 * same as '25'.
 */
import type { SelectorSamples } from '../SelectorSample';

export const samples: SelectorSamples = {
  ApplicantList: {
    label: 'Applicants',
    filled: {
      ApplicantList: JSON.stringify([
        { account_id: '9001', display_name: 'Inès Gauthier' },
        { account_id: '9003', display_name: 'Mikołaj Zając' },
      ]),
    },
  },
  ApplicantType: { label: 'Applicant type', filled: { External: true, Returning: true } },
  JobApplicationHiringStage: {
    label: 'Hiring stage',
    options: {
      hiring_stages: [
        { id: 3, display_name: 'Phone call' },
        { id: 5, display_name: 'Interview' },
        { id: 6, display_name: 'Trial day' },
        { id: 8, display_name: 'Offer' },
      ],
    },
    filled: { WithoutHiringStage: '1', HiringStage: '3,5' },
  },
  JobApplicationStatus: { label: 'Applications', filled: { NewApplicationsOnly: '1' } },
  RadiusSearch_Applicant: {
    label: 'Within',
    filled: { Radius: 25, DistanceIn: '1', AddressType: '2', Title: 'Crane operator' },
  },
  RecruitmentDataWithCostCentersManagedByEE: {
    label: 'Data',
    filled: { LimitRecruitment: '1' },
  },
};
