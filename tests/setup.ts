import '../ui/platform/components/styles/index.css';

// Files that ran before in the same browser may have left something.
localStorage.clear();
sessionStorage.clear();
