import { localize } from '@tovu/i18n';
import type { ReactNode } from 'react';
import { pureWrapper } from './pureWrapper';
import './texts';

interface EmptyListOptions {
  isSearched?: boolean;
  noDataMessage?: ReactNode;
  searchNoDataMessage?: ReactNode;
}

/** Passes a list the message for no entries, or another message for a search without results. */
export const WithSearchNoDataMessage = () =>
  pureWrapper(
    'WithSearchNoDataMessage',
    ({ isSearched, noDataMessage, searchNoDataMessage }: EmptyListOptions) => ({
      noDataMessage: isSearched
        ? (searchNoDataMessage ?? localize('core.searchNoResultsParams'))
        : (noDataMessage ?? localize('core.noDataToDisplay')),
    }),
  );
