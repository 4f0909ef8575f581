import {
  getPickerLibrary,
  loadDriveParts,
  type PickerAnswer,
  type PickerLibrary,
} from './driveLibrary';
import './openPicker.css';

type Builder = InstanceType<PickerLibrary['PickerBuilder']>;

export async function loadGooglePicker() {
  if (!getPickerLibrary()) await loadDriveParts('picker');
}

/** Creates a picker for the cloud drive. `furnish` adds its views, and `callback` handles its events. */
export function buildPicker(
  token: string,
  callback: (answer: PickerAnswer) => void,
  furnish: (builder: Builder, library: PickerLibrary) => void,
) {
  const library = getPickerLibrary();
  if (!library) throw new Error('The picker of the cloud drive is not loaded.');
  const builder = new library.PickerBuilder().setOAuthToken(token).setCallback(callback);
  furnish(builder, library);
  const picker = builder.build();
  return { showDialog: () => picker.setVisible(true) };
}

/** The picked documents in their order, or `undefined` if the picker reports anything else. */
export const listPicked = ({ action, docs }: PickerAnswer) =>
  action === getPickerLibrary()?.Action.PICKED ? docs : undefined;
