import startTexts from '../../resources/lang/en-US.json';
import { addTexts } from '../platform/core/i18n/addTexts';

/** The texts of the start-up screens. The build replaces them with those of the phone's language. */
addTexts(startTexts);
