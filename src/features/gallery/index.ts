import { Redirect } from 'expo-router'
import { createElement } from 'react'
import type * as browser from './index.web'

const nothing: typeof browser = { Gallery: () => createElement(Redirect, { href: '/' }) }

// The bundler's choice between two files and this constant are what keeps the gallery out of a phone's release bundle.
export const { Gallery } = __DEV__ ? (require('./Gallery') as typeof browser) : nothing
