// @vitest-environment jsdom
import { fireEvent, render, screen } from '@testing-library/react'
import { useState, type ReactNode } from 'react'
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { settings } from '@/platform/settings'
import { inApp } from '@/testing/in-app'
import { pass } from '@/testing/waiting'
import { flagUri } from '../CountryFlag'
import { CountryPicker, type CountryPickerProps } from '../CountryPicker'
import { OptionPicker, type OptionPickerProps } from '../OptionPicker'

beforeEach(() => {
  vi.useFakeTimers()
})

afterEach(() => {
  vi.useRealTimers()
})

const settle = () => pass(1000)
const draw = (picker: ReactNode) => render(picker, inApp)
const press = async (name: string | RegExp) => {
  const ways = ['radio', 'checkbox', 'button'].flatMap((role) => screen.queryAllByRole(role, { name }))
  fireEvent.click(ways[0]!)
  await settle()
}
const search = async (text: string) => {
  fireEvent.change(screen.getByRole('textbox'), { target: { value: text } })
  await settle()
}
const rows = () => Array.from(document.querySelectorAll('[aria-checked]'), (row) => row.textContent)

const FRUIT = ['Apple', 'Banana', 'Cherry', 'Date', 'Élan', 'Fig', 'Grape', 'Honeydew', 'Kiwi', 'Lemon'].map((label) => ({ id: label[0]!, label }))

function Options({ chosen, report, ...props }: { chosen: string[]; report: (ids: string[]) => void } & Partial<OptionPickerProps>) {
  const [value, setValue] = useState(chosen)
  const change = (ids: string[]) => {
    report(ids)
    setValue(ids)
  }
  return <OptionPicker options={FRUIT} placeholder="Select" value={value} onValueChange={change} emptyTitle="Nothing" {...props} />
}

test('one choice: a pick is reported and closes the drawer, and the next opening shows all again', async () => {
  const report = vi.fn()
  draw(<Options chosen={[]} report={report} />)
  await press('Select')
  await search('  BAN ')
  expect(rows()).toEqual(['Banana'])
  await press('Banana')
  expect(report.mock.calls).toEqual([[['B']]])
  expect(rows()).toEqual([])
  await press('Banana')
  expect(rows()).toHaveLength(FRUIT.length)
})

test('several choices: each pick is reported at once, in the order of picking, and the button only closes', async () => {
  const report = vi.fn()
  draw(<Options multiple chosen={['C', 'gone']} confirmLabel="Add" report={report} />)
  await press('Cherry, gone')
  await press('Apple')
  await press('Cherry')
  expect(report.mock.calls).toEqual([[['C', 'gone', 'A']], [['gone', 'A']]])
  await press('Add')
  expect(report).toHaveBeenCalledTimes(2)
  expect(screen.getAllByRole('button')).toHaveLength(1)
  expect(screen.getByRole('button').textContent).toBe('gone, Apple')
})

test('a search stands above ten options and more; without a result it says so and keeps its text', async () => {
  const few = draw(<Options chosen={[]} report={() => {}} options={FRUIT.slice(0, 9)} />)
  await press('Select')
  expect(screen.queryByRole('textbox')).toBeNull()
  few.unmount()
  draw(<Options chosen={[]} report={() => {}} />)
  await press('Select')
  await search('elan')
  expect(rows()).toEqual(['Élan'])
  await search('elane')
  expect(screen.getByText('Nothing')).toBeTruthy()
  expect(screen.getByRole<HTMLInputElement>('textbox').value).toBe('elane')
})

const drawnRows = vi.hoisted(() => [] as unknown[])
vi.mock('./rows', async (original) => {
  const rows = await original<typeof import('./rows')>()
  const PickerOptionRow: typeof rows.PickerOptionRow = (props) => {
    drawnRows.push(props)
    return rows.PickerOptionRow(props)
  }
  return { ...rows, PickerOptionRow }
})

const country = (props: Partial<CountryPickerProps>) => draw(<CountryPicker value="GR" onValueChange={() => {}} {...props} />)

test.each([
  ['its name', 'greec', 'Greece+30'],
  ['its code', 'GR', 'Greece+30'],
  ['its name without accents', 'turkiye', 'Türkiye+90'],
  ['its older name', 'Turkey', 'Türkiye+90'],
  ['its calling code', '+30', 'Greece+30'],
  ['the bare digits of its calling code', ' 598 ', 'Uruguay+598'],
])('a country is found by %s', async (_, text, row) => {
  country({})
  await press('Greece +30')
  await search(text)
  expect(rows()).toContain(row)
  expect(rows().length).toBeLessThan(10)
})

test('a search draws only the rows that were not there before', async () => {
  country({ value: null, placeholder: 'Select' })
  await press('Select')
  await search('al')
  const before = rows()
  drawnRows.length = 0
  await search('alban')
  expect(rows()).toEqual(['Albania+355'])
  expect(before).toContain('Albania+355')
  expect(drawnRows).toHaveLength(0)
})

test('a country without a calling code beside it shows its name, and an unknown one its code', () => {
  country({ variant: 'residence' })
  country({ variant: 'residence', value: 'QQ' })
  country({ variant: 'residence', value: null, placeholder: 'Select' })
  expect(screen.getAllByRole('button').map((field) => field.textContent)).toEqual(['Greece', 'QQ', 'Select'])
})

test.each([
  [' GR ', 60, '/h120/gr.png'],
  ['eu', 120, '/h120/eu.png'],
  ['EU', 121, '/h240/eu.png'],
])('the flag of "%s" on %d pixels comes from %s', (code, pixels, path) => {
  expect(flagUri(code, pixels)).toBe(settings.flagsUrl + path)
})
