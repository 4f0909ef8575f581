/*
 * Edits the title and text of a letter, whether new or stored. `useSavedForm` holds the edited
 * data: both inputs report their changes through `change`, and `SaveActions` triggers `save`. When
 * a save is refused, the errors for the title appear at its field, and those in `refusal.others`
 * appear next to the actions.
 */
import { localize } from '@tovu/i18n';
import { User } from '@tovu/runtime';
import { FormControl } from '../../../../ui/platform/components/formControls/control/FormControl';
import { TextInputControl } from '../../../../ui/platform/components/formControls/inputs/TextInputControl';
import { TextEditorControl } from '../../../../ui/platform/components/textEditor/TextEditorControl';
import { type Letter, loadLetter, saveLetter } from '../../data/letters';
import { SaveActions } from '../../parts/SaveActions';
import { useSavedForm } from '../../parts/useSavedForm';
import './LetterForm.css';
import './texts';

/** The editor's height, in px. A letter needs more than a few lines. */
const HEIGHT = 480;

/** Images belong to the company, since several letters can contain them. */
const getImagesOwner = () => ({ owner_type: 'COMPANY', owner_id: Number(User.company?.id) });

export function LetterForm({ letter }: { letter: Letter }) {
  // The last function fetches the stored state of a letter. A new letter has no id and so nothing
  // to fetch, and is returned as it is.
  const { data, refusal, change, save, discards, ...form } = useSavedForm(
    letter,
    saveLetter,
    async (known) => (known.id === undefined ? known : loadLetter(known.id)),
  );
  // `discards` is the key of the text editor, so React replaces the editor when that value
  // changes. The new one starts with the current `data.text` instead of keeping its own state.
  return (
    <FormControl {...form.formProps}>
      <div className="site-letter-form">
        <TextInputControl
          name="title"
          label={localize('site.letters.letterTitle')}
          required
          value={data.title}
          errors={refusal.fields.title}
          onChange={(title) => change({ title })}
        />
        <TextEditorControl
          isInternalVelqorLinksEnabled
          key={discards}
          name="text"
          label={localize('site.letters.text')}
          isRequired
          customizeHeight={HEIGHT}
          imagesParams={getImagesOwner()}
          value={data.text}
          onChange={(text) => change({ text })}
        />
      </div>
      <SaveActions {...form} save={save} failures={refusal.others}>
        {localize('site.letters.saved')}
      </SaveActions>
    </FormControl>
  );
}
