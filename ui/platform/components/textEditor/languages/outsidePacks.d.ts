/** The editor library's language packs are files without exports. */
declare module 'tinymce-i18n/langs7/*.js' {}
