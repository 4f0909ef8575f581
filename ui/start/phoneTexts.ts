import startTexts from '../../resources/lang/en-US.json';
import { addTexts } from '../platform/core/i18n/addTexts';

/** The start-up screens speak the language of the phone, which has a file of texts for each. */
addTexts(startTexts);
