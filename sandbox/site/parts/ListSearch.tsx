import type { ReactNode } from 'react';
import {
  RealTimeSearchInput,
  type RealTimeSearchInputProps,
} from '../../../ui/platform/components/formControls/search/RealTimeSearchInput';
import './ListSearch.css';

interface ListSearchProps
  extends Pick<RealTimeSearchInputProps, 'disabled' | 'value' | 'onSearch'> {
  /** Tells the user what the list can be searched for. */
  label: string;
  /** Filters beside the search field. */
  children?: ReactNode;
}

/** A search field above a list, with room for other filters. */
export const ListSearch = ({ label, children, ...props }: ListSearchProps) => (
  <div className="site-list-search">
    <div className="site-list-search__field">
      <RealTimeSearchInput
        {...props}
        placeholder={label}
        ariaLabel={label}
        modifiers="m-no-max-width"
      />
    </div>
    {children}
  </div>
);
