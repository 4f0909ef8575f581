/*
 * Edits a radius search: a distance, its unit, and the address it is measured from. Missing
 * parameters are shown with defaults, and each edit goes through `change`, which writes the
 * displayed defaults along with the new value. So what the user sees is also what the report
 * receives after the first edit.
 */
import { localize } from '@tovu/i18n';
import { NumInput } from '../../../../components/formControls/numbers/NumInput';
import { JobRequisitionSingleSelectReportLookup } from '../../../../components/lookupsReportBased/catalog/ReportBasedLookups';
import { SelectUnified } from '../../../../components/selection/SelectUnified';
import { readNumber, readText } from '../../parameterValues';
import type { EditedParameters, SelectorProps } from '../../SelectorProps';
import { DISTANCE_IN } from './recruitingRows';
import './texts';

/** In `AddressType`, "1" stands for the company's main address, any other value for a job requisition. */
const MAIN_ADDRESS = '1';
/**
 * Defined outside the component so that the lookup gets the same filter object on each render.
 */
const REQUISITIONS = { externalJobView: false, viewAllJobReqs: true, showOnlyOpened: false };

interface Requisition {
  id?: string | number;
  job_title?: string;
}

/** Selects applicants who live near a job or near the company. */
export function RadiusSearchApplicant({ parameters, onChange }: SelectorProps) {
  const mainAddress = localize('recruitment.companyMainAddress');
  const shown = {
    DistanceIn: readText(parameters.DistanceIn) || DISTANCE_IN.MILES,
    AddressType: readText(parameters.AddressType) || MAIN_ADDRESS,
    Title: readText(parameters.Title) || mainAddress,
  };
  // The order matters: defaults fill the gaps in the stored values, and the edit wins over both.
  // With no parameters, entering 10 reports a `Radius` of 10 along with miles, the address type
  // '1' and the title of the main address.
  const change = (changes: EditedParameters) => onChange({ ...parameters, ...shown, ...changes });
  // Clearing the lookup arrives here as an empty object. Both fields then fall back to the main
  // address, so that id and title change together.
  const changeRequisition = ({ id, job_title }: Requisition) =>
    change({
      AddressType: readText(id) || MAIN_ADDRESS,
      Title: job_title || mainAddress,
    });
  return (
    <div className="c-selector-editor__fields">
      <div className="c-selector-editor__pair">
        {/* The minimum of the applicants' distance from the job is 0: with 1, the user couldn't clear it. */}
        <NumInput
          ariaLabel={localize('core.distance')}
          min={0}
          fraction={0}
          negative={false}
          value={readNumber(parameters.Radius) ?? null}
          onChange={(radius) => change({ Radius: radius || null })}
        />
        <SelectUnified
          ariaLabel={localize('core.unitOfLength')}
          options={[
            { value: DISTANCE_IN.MILES, label: localize('core.miles') },
            { value: DISTANCE_IN.KILOMETERS, label: localize('core.kilometers') },
          ]}
          value={shown.DistanceIn}
          onChange={(DistanceIn) => change({ DistanceIn })}
        />
      </div>
      <JobRequisitionSingleSelectReportLookup
        label={localize('core.from')}
        placeholder={mainAddress}
        filter={REQUISITIONS}
        value={
          shown.AddressType === MAIN_ADDRESS
            ? null
            : { id: shown.AddressType, job_title: shown.Title }
        }
        onChange={(requisition) => changeRequisition(requisition ?? {})}
      />
    </div>
  );
}
