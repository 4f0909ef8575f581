/** Their files have no exports. */
declare module 'tinymce-i18n/langs7/*.js' {}
