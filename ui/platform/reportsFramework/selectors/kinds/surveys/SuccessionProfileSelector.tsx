import { useEffect, useState } from 'react';
import { SelectUnified } from '../../../../components/selection/SelectUnified';
import { useEvent } from '../../../../core/react/hooks/commonHooks';
import type { ReportSelector } from '../../../../services/reports/reportViewRecords';
import type { SelectorParameters } from '../../../model/selectors/selectorTypes';
import { readRecords, readText } from '../../parameterValues';

export interface SuccessionProfile {
  id: string;
  display_name?: string;
}

interface SuccessionProfileSelectorProps {
  label?: string;
  options: Record<string, unknown>;
  /** The id of the selected succession profile is written into this record, where the chart reads it. */
  parameters: SelectorParameters;
  /** The parameter for the succession profile's employees, cleared when another profile is selected. */
  chartAccountList?: ReportSelector;
  onChange: (profile: SuccessionProfile) => void;
}

/** Selects the succession profile whose employees a chart shows. */
export function SuccessionProfileSelector({
  label,
  options,
  parameters,
  chartAccountList,
  onChange,
}: SuccessionProfileSelectorProps) {
  const profiles = readRecords<SuccessionProfile>(options.succession_profiles);
  const [value, setValue] = useState(() => readText(parameters.selectedProfile));

  const choose = useEvent((id: string) => {
    const profile = profiles.find((entry) => readText(entry.id) === id);
    if (!profile) return;
    parameters.selectedProfile = id;
    if (chartAccountList) chartAccountList.parameters = {};
    setValue(id);
    onChange(profile);
  });
  const chooseFirst = useEvent(() => {
    if (!readText(parameters.selectedProfile)) choose(readText(profiles[0]?.id));
  });
  useEffect(() => chooseFirst(), [chooseFirst]);

  return (
    <SelectUnified
      ariaLabel={label}
      options={profiles}
      valueFieldName="id"
      labelFieldName="display_name"
      required
      value={value}
      onChange={choose}
    />
  );
}
