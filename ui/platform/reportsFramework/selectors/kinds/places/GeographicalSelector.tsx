/*
 * Renders the fields for country, region and state, and loads a country's regions when the user
 * selects it. The selection itself stays with the caller: the fields read it from `parameters` and
 * hand a complete new set to `onChange`. Only the list of regions, the loading flag and the error
 * are local, in `useRegions`. That hook starts with the regions in the options and replaces them
 * with what `GeographyService` returns.
 */
import { localize } from '@tovu/i18n';
import { useState } from 'react';
import { LayoutColumns } from '../../../../components/layout/LayoutColumns';
import { SelectUnified } from '../../../../components/selection/SelectUnified';
import { newestOnly } from '../../../../core/async/newestOnly';
import { useSameWhileEqual } from '../../../../core/react/hooks/useSameWhileEqual';
import { DataService, EXPLAINED_IN_PLACE } from '../../../../services/DataService';
import { encodeQuery } from '../../../../services/encodeQuery';
import { GEOGRAPHICAL_CONSTANTS } from '../../../model/selectors/geographicalConstants';
import { EditorFailure } from '../../editors/EditorFailure';
import { readRecords, readText } from '../../parameterValues';
import type { SelectorProps } from '../../SelectorProps';
import { getDefaultCountry } from './countries';
import { getPlaceFields, hasRegions, listPlaces, listStates, type Regions } from './placeChoices';
import { isEverywhere } from './regions';
import './texts';

const { ALL_VALUE } = GEOGRAPHICAL_CONSTANTS;
const NONE: Regions = [];

/** Selects a country, and a region and state within it. */
export function GeographicalSelector({ options, parameters, onChange }: SelectorProps) {
  const country = readText(parameters.country) || ALL_VALUE;
  const region = readText(parameters.region) || ALL_VALUE;
  const state = readText(parameters.state) || ALL_VALUE;
  const defaultCountry = getDefaultCountry(options);
  const { regions, isLoading, error, load } = useRegions(options.Regions);
  // Without a certain country the regions are ignored, so both lists offer "All" and whatever is
  // still selected.
  const known = isEverywhere(country) ? NONE : regions;
  const fields = getPlaceFields({ country, defaultCountry });

  const chooseCountry = (choice: string) => {
    // Region and state belong to the former country, so they go back to "all" together with the
    // change.
    onChange({ ...parameters, country: choice, region: ALL_VALUE, state: ALL_VALUE });
    // Passing undefined still matters: it cancels a running request and clears the old regions.
    // That happens for "all" and, for example, when a US company selects Australia.
    load(hasRegions({ country: choice, defaultCountry }) ? choice : undefined);
  };
  return (
    <>
      <LayoutColumns layout={1} isForm noPadding>
        <SelectUnified
          label={localize('core.country')}
          displayLabel
          options={listPlaces(options.Countries, country)}
          value={country}
          onChange={chooseCountry}
        />
        {fields.hasRegion && (
          <SelectUnified
            label={localize('core.region')}
            displayLabel
            options={listPlaces(known, region)}
            value={region}
            isDisabled={isLoading || fields.isRegionLocked}
            onChange={(choice) => onChange({ ...parameters, region: choice, state: ALL_VALUE })}
          />
        )}
        {fields.hasState && (
          <SelectUnified
            label={localize('core.state')}
            displayLabel
            options={listPlaces(listStates(known, region), state)}
            value={state}
            isDisabled={isLoading || fields.isStateLocked}
            onChange={(choice) => onChange({ ...parameters, state: choice })}
          />
        )}
      </LayoutColumns>
      {isLoading && (
        <p className="loading-indicator" role="status">
          {localize('reports.loadingRegionState')}
        </p>
      )}
      {error !== undefined && <EditorFailure error={error} onRetry={() => load(country)} />}
    </>
  );
}

interface Answer {
  /** The regions that came with the report. They are listed until the user selects a country. */
  given: unknown;
  regions: Regions;
  isLoading: boolean;
  error?: unknown;
}

/** The regions of the country that was selected last. */
function useRegions(offered: unknown) {
  // The identity of this value decides below whether the answer is reset. A new object on each
  // render would reset it again and again.
  const given = useSameWhileEqual(offered);
  const begin = (): Answer => ({ given, regions: readRecords(given), isLoading: false });
  const [answer, setAnswer] = useState(begin);
  // `newestOnly` runs once as the initializer, so all loads of this component share one instance
  // and a later load can cancel an earlier one.
  const [newest] = useState(newestOnly);
  // When the report brings other regions, the state is replaced during rendering, which discards
  // loaded regions and errors that belong to the former options.
  if (answer.given !== given) setAnswer(begin);

  const load = async (country?: string) => {
    newest.cancel();
    // Keeping `given` prevents the reset above from bringing back the report's own regions. There
    // is no `error` here, so a new load also removes the previous message.
    const empty = { given, regions: NONE, isLoading: false };
    setAnswer({ ...empty, isLoading: country !== undefined });
    if (country === undefined) return;
    try {
      const found = await newest(GeographyService.getRegionStateData(country));
      // If `newest` yields nothing, the state stays as it is, because a later load has taken over.
      if (found) setAnswer({ ...empty, regions: found.answer });
    } catch (error) {
      setAnswer({ ...empty, error });
    }
  };
  return { ...answer, load };
}

const PATH = '/ui/analytics/benchmarks/external/v2/demographics/geographical';

class GeographyServiceClass extends DataService {
  async getRegionStateData(country: string) {
    if (!country) throw new Error('getRegionStateData: selectedCountry is required');
    const query = encodeQuery({ country });
    const answer = await this.read<{ Regions?: Regions | null }>(
      PATH,
      query,
      undefined,
      EXPLAINED_IN_PLACE,
    );
    // Missing or null regions become an empty list, so the hook can store the result directly.
    return answer.Regions ?? [];
  }
}

const GeographyService = new GeographyServiceClass();
