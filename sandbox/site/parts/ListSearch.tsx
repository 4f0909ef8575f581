import {
  RealTimeSearchInput,
  type RealTimeSearchInputProps,
} from '../../../ui/platform/components/formControls/search/RealTimeSearchInput';
import './ListSearch.css';

interface ListSearchProps
  extends Pick<RealTimeSearchInputProps, 'disabled' | 'value' | 'onSearch'> {
  /** What one can search for. */
  label: string;
}

/** Stands above a list. */
export const ListSearch = ({ label, ...props }: ListSearchProps) => (
  <div className="site-list-search">
    <RealTimeSearchInput
      {...props}
      placeholder={label}
      ariaLabel={label}
      modifiers="m-no-max-width"
    />
  </div>
);
