/*
 * Converts two fields in which a narrower choice depends on a wider one: branches on an industry,
 * and states on a region. Loading takes the stored value, then the default among the service's
 * choices, and finally "ALL". It also renames the service's `subVertical`, `countryName` and
 * `stateName` for the client, and sending reverses this.
 */
import type { ReportSelector } from '../../../services/reports/reportViewRecords';
import { GEOGRAPHICAL_CONSTANTS } from './geographicalConstants';
import { readOptions, type SelectorChoice, type SelectorTransform } from './selectorTypes';

const { ALL_VALUE, ALL_OPTION } = GEOGRAPHICAL_CONSTANTS;

interface Vertical extends SelectorChoice {
  subverticals?: SelectorChoice[] | null;
}

/** Converts the field above a report in which the user selects industries and their branches. */
export const VerticalSubVerticalSelectorTransform = {
  loadedSelector(selector: ReportSelector): ReportSelector {
    const { Verticals } = readOptions<{ Verticals: Vertical[] | null }>(selector);
    // Takes the service's name out of the rest, so that the result doesn't hold the branch under
    // two names.
    const { subVertical, ...parameters } = selector.parameters;
    const vertical = parameters.vertical || findDefault(Verticals);
    // With "ALL" there is normally no matching industry, so there are no branches and the branch
    // becomes "ALL" too.
    const branches = Verticals?.find(({ value }) => value === vertical)?.subverticals;
    // The client's own name is read as well, because selectors already in use can be loaded again.
    const subvertical = subVertical || parameters.subvertical || findDefault(branches);
    return { ...selector, parameters: { ...parameters, vertical, subvertical } };
  },
  toBeSentParameters: ({ vertical, subvertical }) => ({
    vertical: vertical || ALL_VALUE,
    subVertical: subvertical || ALL_VALUE,
  }),
} satisfies SelectorTransform;

interface Region extends SelectorChoice {
  states?: SelectorChoice[] | null;
}

export const GeographicalSelectorTransform = {
  loadedSelector(selector: ReportSelector): ReportSelector {
    const { Countries, Regions } = readOptions<{
      Countries: SelectorChoice[] | null;
      Regions: Region[] | null;
    }>(selector);
    const { countryName, stateName, ...parameters } = selector.parameters;
    const region = parameters.region || findDefault(Regions);
    // Without a chosen region, the states of all regions are candidates. If only Utah in "West" is
    // a default, "ALL" gives Utah, while "South" gives "ALL".
    const states = Regions?.filter(({ value }) => region === ALL_VALUE || value === region);
    return {
      ...selector,
      parameters: {
        ...parameters,
        country: countryName || parameters.country || findDefault(Countries),
        region,
        state:
          stateName || parameters.state || findDefault(states?.flatMap((of) => of.states ?? [])),
      },
    };
  },
  toBeSentParameters: ({ country, region, state }) => ({
    countryName: country || ALL_VALUE,
    region: region || ALL_VALUE,
    stateName: state || ALL_VALUE,
  }),
} satisfies SelectorTransform;

/**
 * A default choice without a value also ends up as "ALL".
 */
const findDefault = (choices?: readonly SelectorChoice[] | null) =>
  choices?.find(({ isDefault }) => isDefault)?.value ?? ALL_OPTION.value;
