/*
 * Sets the lint rules for the code and the templates of the project. The general TypeScript rules
 * work with type information and hold for the tests as well as the app. Files under src get the
 * Angular rules on top, together with the project's own layers rule from tools/layers.mjs. The
 * processor takes inline templates out of the components, so they are checked by the same rules as
 * the .html files.
 */
import angular from 'angular-eslint';
import { defineConfig } from 'eslint/config';
import importSort from 'eslint-plugin-simple-import-sort';
import tseslint from 'typescript-eslint';

import { layers } from './tools/layers.mjs';

/**
 * Where entries match the same file they are merged in order and the later one wins, so a rule set
 * for src must stand after the general entry. The first entry holds nothing but ignores, which
 * makes it count for the whole run; together with other keys it would only limit its own entry.
 */
export default defineConfig(
  { ignores: ['www/', 'dist/', '.angular/', 'android/', 'ios/', 'public/', 'test-results/', 'playwright-report/'] },
  { linterOptions: { reportUnusedDisableDirectives: 'error' } },
  {
    files: ['**/*.ts'],
    extends: [tseslint.configs.strictTypeChecked, tseslint.configs.stylisticTypeChecked],
    languageOptions: { parserOptions: { projectService: true } },
    plugins: { 'import-sort': importSort },
    rules: {
      'import-sort/imports': 'error',
      '@typescript-eslint/no-extraneous-class': ['error', { allowConstructorOnly: true, allowWithDecorator: true }],
      '@typescript-eslint/restrict-template-expressions': ['error', { allowNumber: true, allowBoolean: true }],
      '@typescript-eslint/no-empty-function': ['error', { allow: ['methods'] }],
      // A `switch` must deal with all cases. So lint names the places to change when there is, for instance, a new way to pay.
      '@typescript-eslint/switch-exhaustiveness-check': ['error', { considerDefaultExhaustiveForUnions: true }],
      // Angular's `inject` may answer an object that only has the shape of the class.
      '@typescript-eslint/no-unsafe-class-instance-assignment': 'off',
      '@typescript-eslint/no-confusing-void-expression': [
        'error',
        { ignoreArrowShorthand: true, ignoreVoidReturningFunctions: true },
      ],
    },
  },
  {
    files: ['src/**/*.ts'],
    extends: [angular.configs.tsRecommended],
    processor: angular.processInlineTemplates,
    plugins: { lumavo: { rules: { layers } } },
    rules: {
      'lumavo/layers': 'error',
      '@angular-eslint/directive-selector': ['error', { type: 'attribute', prefix: 'app', style: 'camelCase' }],
      '@angular-eslint/component-selector': ['error', { type: 'element', prefix: 'app', style: 'kebab-case' }],
    },
  },
  {
    files: ['src/**/*.html'],
    extends: [angular.configs.templateRecommended, angular.configs.templateAccessibility],
    rules: { '@angular-eslint/template/prefer-control-flow': 'error' },
  },
);
