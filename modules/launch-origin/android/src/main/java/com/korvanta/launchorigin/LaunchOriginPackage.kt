package com.korvanta.launchorigin

import android.app.Application
import android.content.Context
import expo.modules.core.interfaces.ApplicationLifecycleListener
import expo.modules.core.interfaces.Package

/** Found by autolinking, so that the watcher is in place before the first activity. */
class LaunchOriginPackage : Package {
  override fun createApplicationLifecycleListeners(context: Context?): List<ApplicationLifecycleListener> {
    return listOf(object : ApplicationLifecycleListener {
      override fun onCreate(application: Application?) {
        application?.registerActivityLifecycleCallbacks(LaunchWatcher)
      }
    })
  }
}
