import hooks from 'eslint-plugin-react-hooks'
import { defineConfig } from 'eslint/config'
import tseslint from 'typescript-eslint'
import { isCompiled } from './babel.config.cjs'

const platformOnly = 'Only src/platform knows the platform: give it a pair of files there.'

const onlyPlatform = [
  { selector: "MemberExpression[object.name='Platform'][property.name=/^(OS|select)$/]", message: platformOnly },
  { selector: "MemberExpression[property.name='EXPO_OS']", message: platformOnly },
  { selector: 'MemberExpression[property.name=/^EXPO_PUBLIC_/]', message: 'Settings are read in src/platform/settings.ts.' },
]

const translated = {
  selector: ':matches(JSXText, JSXAttribute[name.name=/^(title|label|placeholder)$/] > Literal)[value=/[a-z]{2}/]',
  message: 'A text stands in src/i18n, in both languages.',
}

const typedCode = {
  selector: "NewExpression[callee.name='Error'] > Literal[value=/^[a-z]+_[a-z_]+$/]",
  message: 'A code has a type: raise a CodedError.',
}

/** Their last parameter is the main currency. Where it is left out, they look it up themselves. */
const moneyTexts =
  '/^format(CurrencyValue|(Money|Fiat|(Signed)?Token|Portfolio(Token)?)Amount|SendAmountHint|TokenBalance|BalanceParts|(Money|Portfolio)(Total|HoldingPrimary))$/'

export default defineConfig(
  { ignores: ['dist/', 'node_modules/', '.expo/', 'test-results/', 'ios/', 'android/', 'scripts/panel/'] },
  ...tseslint.configs.recommended,
  {
    files: ['**/*.{ts,tsx}'],
    plugins: { 'react-hooks': hooks },
    rules: {
      'react-hooks/rules-of-hooks': 'error',
      'react-hooks/exhaustive-deps': 'error',
      '@typescript-eslint/no-unused-vars': ['error', { argsIgnorePattern: '^_', varsIgnorePattern: '^_', ignoreRestSiblings: true }],
      '@typescript-eslint/no-require-imports': 'off',
      eqeqeq: ['error', 'always', { null: 'ignore' }],
    },
  },
  {
    files: ['app/**/*.{ts,tsx}', 'src/**/*.{ts,tsx}'],
    ignores: ['src/platform/**', '**/*.test.*'],
    rules: {
      'no-console': 'error',
      'no-restricted-syntax': ['error', ...onlyPlatform, translated, typedCode],
    },
  },
  // It speaks to developers alone.
  { files: ['src/features/gallery/**'], rules: { 'no-restricted-syntax': ['error', ...onlyPlatform] } },
  {
    // What the compiler would not notice. A function that breaks its other rules it leaves as it is written.
    files: [isCompiled],
    ignores: ['**/*.test.*'],
    rules: {
      'react-hooks/error-boundaries': 'error',
      'react-hooks/globals': 'error',
      'react-hooks/incompatible-library': 'error',
      'react-hooks/purity': 'error',
      'react-hooks/set-state-in-effect': 'error',
      'react-hooks/set-state-in-render': 'error',
      'react-hooks/static-components': 'error',
      'react-hooks/use-memo': 'error',
      'no-restricted-syntax': [
        'error',
        ...onlyPlatform,
        translated,
        typedCode,
        {
          selector: `CallExpression[callee.name=${moneyTexts}]:not(:has(> Identifier.arguments:last-child[name='main']))`,
          message: 'Here a text is kept until what it is made of changes: pass the main currency, too.',
        },
      ],
    },
  },
  { files: ['**/*.cjs'], rules: { '@typescript-eslint/no-require-imports': 'off' } },
  { files: ['e2e/**'], rules: { 'no-empty-pattern': 'off', 'react-hooks/rules-of-hooks': 'off' } },
)
