import { addTexts } from '../ui/platform/core/i18n/addTexts';
import type { Texts } from '../ui/platform/core/i18n/localize';
import '../ui/platform/components/styles/index.css';

// Every part's texts are there, as if all parts had been loaded.
const modules = import.meta.glob<{ texts: Texts }>('/ui/**/texts.ts', { eager: true });
addTexts(...Object.values(modules).map((module) => module.texts));

// Files that ran before in the same browser may have left something.
localStorage.clear();
sessionStorage.clear();
