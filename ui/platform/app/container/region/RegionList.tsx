import { TextInput } from '../../../components/formControls/inputs/TextInput';
import { LayoutColumns } from '../../../components/layout/LayoutColumns';
import { RadioButton } from '../../../components/selection/RadioButton';
import type { Region } from './regionChoice';

interface RegionListProps {
  regions: Region[];
  selectedRegion?: Region;
  /** The placeholder of the field for the address of a data center that isn't in the list. */
  regionPlaceholder: string;
  onRegionSelect: (region: Region) => void;
  /** Called when the user types a data center's address, with the region that contains the address. */
  onRegionValueChange: (region: Region) => void;
}

export function RegionList({
  regions,
  selectedRegion,
  regionPlaceholder,
  onRegionSelect,
  onRegionValueChange,
}: RegionListProps) {
  const customRegion = regions.find(({ isCustom }) => isCustom);
  return (
    <LayoutColumns layout={1} isForm classNames="regions-list c-choice-cards">
      {regions.map((region) => (
        <RadioButton
          key={region.key}
          name="region"
          label={region.name}
          value={region.key}
          checked={region.key === selectedRegion?.key}
          onChange={() => onRegionSelect(region)}
        />
      ))}
      {customRegion && (
        <TextInput
          key="custom"
          ariaLabel={regionPlaceholder}
          placeholder={regionPlaceholder}
          value={customRegion.value}
          disabled={!selectedRegion?.isCustom}
          onChange={(value) => selectedRegion && onRegionValueChange({ ...selectedRegion, value })}
        />
      )}
    </LayoutColumns>
  );
}
