/*
 * Registers the English texts of the recruiting selectors through `addTexts` as soon as the module
 * is imported, so importing it for its side effect is enough. Placeholders have to match the
 * arguments given to `localize`: `{0}` takes the first entry of an array, `{count}` the field of
 * that name in an object.
 */
import { addTexts } from '../../../../core/i18n/addTexts';

export const texts = addTexts({
  actions: { cancel: 'Cancel' },
  core: {
    apply: 'Apply',
    distance: 'Distance',
    from: 'From',
    kilometers: 'Kilometers',
    miles: 'Miles',
    radiusNumberKm: 'Radius: {0} km',
    radiusNumberMiles: 'Radius: {0} mi',
    unitOfLength: 'Unit of length',
  },
  recruitment: {
    applicantType: 'Applicant type',
    companyMainAddress: 'Company main address',
    external: 'External',
    internal: 'Internal',
    jobApplicationStatusAll: 'All applications',
    jobApplicationStatusNewOnly: 'New applications',
    myRecruitmentMCCDataOnly: 'My managed data only',
    myRecruitmentMCCDataOnlyPanel: 'Only show data from cost centers I manage',
    returningEmployee: 'Returning employee',
  },
  reports: {
    allApplicants: 'All applicants',
    hiringStages: 'Hiring stages: {count}',
    nApplicantsSelected: 'Applicants: {0}',
    withHiringStages: 'With hiring stages: {count}',
    withoutHiringStages: 'Without a hiring stage',
  },
});
