/*
 * Loads the pay period profiles and lets the user choose one. Until the data is there, a
 * placeholder shows the progress or the error with a way to retry. After that, `ChosenProfile`
 * draws the field and stores a default if the report has no profile yet.
 */
import { useEffect } from 'react';
import { useAsync } from '../../../../core/react/hooks/useAsync';
import {
  PayPeriodsService,
  type PayPeriodProfile as Profile,
} from '../../../../services/reports/PayPeriodsService';
import { EditorPlace } from '../../editors/EditorPlace';
import type { Editors } from '../../editors/editorChunks';
import { readText } from '../../parameterValues';
import type { SelectorProps } from '../../SelectorProps';
import { ProfileField } from '../dates/ProfileField';
import { payPeriodProfileUtils } from '../dates/payPeriodProfileUtils';

const loadProfiles = () => PayPeriodsService.getPayPeriods();

/** Selects the profile whose pay periods a report uses. */
function PayPeriodProfileSelector(props: SelectorProps) {
  const { data, error, isLoading, refresh } = useAsync(loadProfiles);
  if (data) return <ChosenProfile {...props} profiles={data} />;
  return <EditorPlace isLoading={isLoading} error={error} onRetry={refresh} />;
}

interface ChosenProfileProps extends SelectorProps {
  profiles: readonly Profile[];
}

function ChosenProfile({ profiles, parameters, onChange }: ChosenProfileProps) {
  const chosen = readText(parameters.PayPeriodProfileId);
  // An empty id is stored together with `hasErrors: true`, and a later choice of a profile clears
  // the mark.
  const choose = (id: string) =>
    onChange({ ...parameters, PayPeriodProfileId: id, hasErrors: !id });

  // With no profiles to offer, this is an empty text, so the effect below stores an error instead
  // of a choice.
  const first = payPeriodProfileUtils.getPayPeriodProfiles(profiles)[0]?.value ?? '';
  // biome-ignore lint/correctness/useExhaustiveDependencies: only a missing profile is replaced.
  useEffect(() => {
    // A stored id is never replaced here, even if the loaded profiles no longer include it.
    if (!chosen) choose(first);
  }, [chosen, first]);
  return (
    <div className="report-filter-date">
      <div className="fields">
        <ProfileField profiles={profiles} value={chosen} onChange={choose} />
      </div>
    </div>
  );
}

export const payPeriodsEditors: Editors = { PayPeriodProfileSelector };
