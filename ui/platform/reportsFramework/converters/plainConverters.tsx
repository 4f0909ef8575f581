import { CheckBox } from '../../components/selection/CheckBox';
import { CellConverter } from './CellConverter';

/** For cells that nobody can draw. */
export class EmptyConverter extends CellConverter {
  override getData() {
    return <span />;
  }

  override getTextualData() {
    return '';
  }
}

export class CheckboxConverter extends CellConverter {
  override getData() {
    return <CheckBox modifiers="m-box" />;
  }

  override getTextualData() {
    return '';
  }
}
