import type { ReactNode } from 'react';
import {
  RealTimeSearchInput,
  type RealTimeSearchInputProps,
} from '../../../ui/platform/components/formControls/search/RealTimeSearchInput';
import './ListSearch.css';

interface ListSearchProps
  extends Pick<RealTimeSearchInputProps, 'disabled' | 'value' | 'onSearch'> {
  /** What one can search for. */
  label: string;
  /** Other filters. */
  children?: ReactNode;
}

/** Stands above a list. */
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
