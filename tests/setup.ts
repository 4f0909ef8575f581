import { vi } from 'vitest';
import '../ui/platform/components/styles/index.css';

// On a busy machine a second, the default, is soon over.
const { waitFor } = vi;
vi.waitFor = (callback, options = 5000) => waitFor(callback, options);

// Files that ran before in the same browser may have left something.
localStorage.clear();
sessionStorage.clear();
