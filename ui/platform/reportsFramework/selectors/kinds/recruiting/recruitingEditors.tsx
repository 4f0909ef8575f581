/*
 * Provides the editors for recruiting. Those that are simple flags come from the shared factories
 * `createFlagEditor` and `createFlagsEditor`, the larger ones from their own components, and two
 * small ones wrap a lookup and a group of radio buttons.
 */
import { localize } from '@tovu/i18n';
import { useId } from 'react';
import { ApplicantMultiSelectLookup } from '../../../../components/lookups/entities/EntityLookups';
import { RadioButtonGroup } from '../../../../components/selection/RadioButtonGroup';
import { createFlagEditor } from '../../editors/createFlagEditor';
import { createFlagsEditor } from '../../editors/createFlagsEditor';
import type { Editors } from '../../editors/editorChunks';
import { readFlag, writeFlag } from '../../parameterValues';
import type { SelectorProps } from '../../SelectorProps';
import { readApplicants } from './applicants';
import { HiringStageSelector } from './HiringStageSelector';
import { RadiusSearchApplicant } from './RadiusSearchApplicant';
import { APPLICANT_TYPES } from './recruitingRows';
import './texts';

/**
 * The applicants are stored as JSON, names included, so the lookup can show them without loading
 * them. `readApplicants` reverses this, and an empty selection is stored as null and not as '[]'.
 */
const ApplicantListSelector = ({ label, parameters, onChange }: SelectorProps) => (
  <ApplicantMultiSelectLookup
    name="ApplicantList"
    ariaLabel={label}
    itemsPlaceholder={localize('reports.nApplicantsSelected')}
    value={readApplicants(parameters.ApplicantList)}
    onChange={(applicants) =>
      onChange({ ApplicantList: applicants?.length ? JSON.stringify(applicants) : null })
    }
  />
);

function JobApplicationStatusSelector({ parameters, onChange }: SelectorProps) {
  // Radio buttons with the same name exclude each other on the whole page, so the name is unique.
  const name = `status${useId()}`;
  // Reading the flag and writing it again gives the value the same form as those of the two
  // buttons; otherwise, a flag stored in another form would match neither.
  return (
    <RadioButtonGroup
      name={name}
      value={writeFlag(readFlag(parameters.NewApplicationsOnly))}
      onChange={(choice) => onChange({ ...parameters, NewApplicationsOnly: choice })}
    >
      <RadioButtonGroup.RadioButton
        value={writeFlag(false)}
        label={localize('recruitment.jobApplicationStatusAll')}
      />
      <RadioButtonGroup.RadioButton
        value={writeFlag(true)}
        label={localize('recruitment.jobApplicationStatusNewOnly')}
      />
    </RadioButtonGroup>
  );
}

const MyRecruitmentDataOnlySelector = createFlagEditor('MyRecruitmentDataOnlySelector', {
  parameter: 'LimitRecruitment',
  // A function, so the label is looked up when it is needed and not when the module loads.
  getLabel: () => localize('recruitment.myRecruitmentMCCDataOnlyPanel'),
});

export const recruitingEditors: Editors = {
  ApplicantListSelector,
  ApplicantType: createFlagsEditor('ApplicantType', APPLICANT_TYPES),
  HiringStageSelector,
  JobApplicationStatusSelector,
  RadiusSearchApplicant,
  MyRecruitmentDataOnlySelector,
};
